import i18next from 'i18next'
import { ToastService } from '@veltra/common-components/toast/ToastService'

/** The device has gone back to what the account remembers, so the user has to know why. */
export const tellNotSaved = () =>
  ToastService.show({
    title: i18next.t('Account.preferences.notSaved.title'),
    text: i18next.t('Account.preferences.notSaved.text'),
    tone: 'negative',
  })
