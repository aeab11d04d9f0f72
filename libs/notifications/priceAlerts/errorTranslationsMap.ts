import { ApiErrorCode } from '@veltra/api/errorCodes/ApiErrorCode'
import { getCodeOfItem } from '@veltra/api/errorCodes/getApiErrorCode'
import { findTextOfCode } from '@veltra/api/errorCodes/translateApiErrorCode'

/** In place of a code when nobody knows whether the exchange got the request. */
export const ALERT_UNCONFIRMED = 'alert-unconfirmed'
/** In place of a code when the exchange doesn't know the alert, which was deleted or has gone off meanwhile. */
export const ALERT_GONE = 'alert-gone'

const KEYS: Readonly<Record<string, string | undefined>> = {
  'duplicate-alert-trigger': 'priceAlerts.error.duplicateAlert',
  'too-many-alert-triggers': 'priceAlerts.error.alertLimitReached',
  [ALERT_UNCONFIRMED]: 'priceAlerts.error.unconfirmed',
  [ALERT_GONE]: 'priceAlerts.error.gone',
}

/** Reasons that lie with the account and not with the alert, such as too many requests. */
const findGeneralText = (type: string) => {
  const code = type.startsWith('API_ERROR.')
    ? ApiErrorCode.from(type)
    : getCodeOfItem({ errorClass: 'Account', type })
  return code && findTextOfCode(code)
}

/** The text for a code of the exchange, which may also come as words: "Duplicate alert trigger". */
export const errorTranslationsMap = (code?: string | null) =>
  code
    ? (KEYS[code.toLowerCase().replaceAll(/\s+/g, '-')] ??
      findGeneralText(code) ??
      'priceAlerts.error.default')
    : undefined
