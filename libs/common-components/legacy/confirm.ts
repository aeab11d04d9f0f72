import i18next from 'i18next'
import { firstValueFrom } from 'rxjs'
import { sessionChange$ } from '@veltra/framework/session'
import { showDialog } from '@veltra/platform/dialogs'
import { dismissKeyboard } from '@veltra/platform/keyboard'

/**
 * Asks before something that can't be taken back. Closing the question without an answer means no. It also closes when
 * somebody signs in or out, as after that there may be nothing left to ask.
 */
export const confirm = ({
  title,
  description = '',
  yes,
  no,
}: {
  title: string
  description?: string
  yes: () => void
  no?: () => void
}) => {
  dismissKeyboard()
  void showDialog({
    title,
    message: description,
    cancelable: true,
    buttons: [
      { text: i18next.t('COMMON.NO'), style: 'cancel', onPress: no },
      { text: i18next.t('COMMON.YES'), style: 'destructive', onPress: yes },
    ],
    until: firstValueFrom(sessionChange$),
  }).then(button => button ?? no?.())
}
