import i18next from 'i18next'
import { showDialog } from '@veltra/platform/dialogs'

const TEXTS = 'ONBOARDING.DOCUMENT_CAPTURE.ERROR'

/** Says that there is no picture. */
export const showCaptureFailure = () =>
  void showDialog({
    title: i18next.t(`${TEXTS}.TITLE`),
    message: i18next.t(`${TEXTS}.BODY`),
    buttons: [{ text: i18next.t('Shared.ok') }],
  })
