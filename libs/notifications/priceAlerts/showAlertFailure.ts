import i18next from 'i18next'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { Bell } from '@veltra/design/icons/Bell'
import { errorTranslationsMap } from './errorTranslationsMap'

/**
 * `about` is the type of the action that has failed. `market` says which alert it was where others may have been looked at
 * since.
 */
export const showAlertFailure = (about: string, code: string, market?: string) =>
  ToastService.show({
    title: i18next.t(errorTranslationsMap(code) ?? 'priceAlerts.error.default'),
    text: market,
    tone: 'negative',
    icon: Bell,
    about,
  })
