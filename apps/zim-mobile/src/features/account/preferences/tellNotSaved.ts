import i18next from 'i18next'
import { API_CONNECTION_ERROR, translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { updateAccountPreferences } from '@veltra/user-account/actions'

/** The device has gone back to what the account remembers, so the user has to know why. */
export const tellNotSaved = (reason: ApiErrorCode = API_CONNECTION_ERROR) =>
  ToastService.show({
    title: i18next.t('Account.preferences.notSaved.title'),
    text:
      reason === API_CONNECTION_ERROR
        ? i18next.t('Account.preferences.notSaved.text')
        : translateApiErrorCode(reason),
    tone: 'negative',
    about: updateAccountPreferences.type,
  })
