import i18next from 'i18next'
import { firstValueFrom } from 'rxjs'
import { sessionChange$ } from '@veltra/framework/session'
import { showDialog } from '@veltra/platform/dialogs'
import { openNewTicket } from '../openNewTicket'

/**
 * The chat may have been asked for anywhere, so the user learns here that it can't open, and who helps instead. Resolves to
 * whether to try again.
 */
export const showOpeningFailed = async () => {
  const tryAgain = { text: i18next.t('Shared.tryAgain') }
  const answer = await showDialog({
    title: i18next.t('Support.inAppChatOpenError.title'),
    message: i18next.t('Support.inAppChatOpenError.subtitle'),
    buttons: [
      tryAgain,
      { text: i18next.t('Support.inAppChatOpenError.write'), onPress: () => void openNewTicket() },
      { text: i18next.t('Shared.cancel'), style: 'cancel' },
    ],
    until: firstValueFrom(sessionChange$),
  })
  return answer === tryAgain
}
