import i18next from 'i18next'
import { firstValueFrom } from 'rxjs'
import { sessionChange$ } from '@veltra/framework/session'
import { showDialog, type DialogRequest } from '@veltra/platform/dialogs'

/** Says what has failed. Resolves to whether to try again, and closes with the user's session. */
export const showRetryDialog = async (failure: Pick<DialogRequest, 'title' | 'message'>) => {
  const retry = { text: i18next.t('Shared.tryAgain') }
  const answer = await showDialog({
    ...failure,
    buttons: [{ text: i18next.t('Shared.cancel'), style: 'cancel' }, retry],
    until: firstValueFrom(sessionChange$),
  })
  return answer === retry
}
