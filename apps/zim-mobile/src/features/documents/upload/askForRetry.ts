import i18next from 'i18next'
import { firstValueFrom } from 'rxjs'
import { sessionChange$ } from '@veltra/framework/session'
import { showDialog } from '@veltra/platform/dialogs'

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENT.ERROR'

/** Says that a document didn't get through. Resolves to whether to try again, and closes with the user's session. */
export const askForRetry = async () => {
  const retry = { text: i18next.t('Shared.tryAgain') }
  const answer = await showDialog({
    title: i18next.t(`${TEXTS}.TITLE`),
    message: i18next.t(`${TEXTS}.BODY`),
    buttons: [{ text: i18next.t('Shared.cancel'), style: 'cancel' }, retry],
    until: firstValueFrom(sessionChange$),
  })
  return answer === retry
}
