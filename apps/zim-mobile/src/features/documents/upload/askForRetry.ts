import i18next from 'i18next'
import { showRetryDialog } from '@veltra/onboarding/showRetryDialog'

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENT.ERROR'

/** Says that a document didn't get through. Resolves to whether to try again. */
export const askForRetry = (message = i18next.t(`${TEXTS}.BODY`)) =>
  showRetryDialog({ title: i18next.t(`${TEXTS}.TITLE`), message })
