import i18next from 'i18next'
import type { ApiErrorCode } from './ApiErrorCode'
import { API_CONNECTION_ERROR, API_GENERAL_BAD_REQUEST, API_GENERAL_INVALID_ARGUMENTS } from './codes'
import { getCodeOfItem } from './getApiErrorCode'

/** These reasons mean the same whatever class or field the exchange puts before them. */
const TEXTS_BY_REASON: Readonly<Record<string, string | undefined>> = {
  ACCOUNT_CLOSED: 'AUTH.ACCOUNT_CLOSED',
  ACCOUNT_UNCONFIRMED: 'AUTH.ACCOUNT_UNCONFIRMED',
  AMOUNT_TOO_LOW: 'FUNDING.LIMIT_AMOUNT_TOO_SMALL',
  COST_MINIMUM_NOT_MET: 'QUANTITY.TOO_SMALL',
  INSUFFICIENT_FUNDS: 'PTL.INSUFFICIENT_FUNDS',
  INSUFFICIENT_MARGIN: 'ORDER.INSUFFICIENT_MARGIN',
  INVALID_AMOUNT: 'FUNDING.INVALID_AMOUNT',
  LIMIT_AMOUNT_TOO_LARGE: 'FUNDING.LIMIT_AMOUNT_TOO_LARGE',
  LIMIT_AMOUNT_TOO_SMALL: 'FUNDING.LIMIT_AMOUNT_TOO_SMALL',
  NOT_ENOUGH_DEPTH_ON_BOOK: 'PTL.NOT_ENOUGH_DEPTH_ON_BOOK',
  PERMISSION_DENIED: 'GENERAL.PERMISSION_DENIED',
  RATE_LIMIT_EXCEEDED: 'GENERAL.RATE_LIMIT_EXCEEDED',
  TEMPORARY_LOCKOUT: 'GENERAL.TEMPORARY_LOCKOUT',
  THIS_VALUE_SHOULD_NOT_BE_BLANK: 'API.INVALIDPARAMETER.THIS_VALUE_SHOULD_NOT_BE_BLANK',
  TOO_MANY_REQUESTS: 'GENERAL.RATE_LIMIT_EXCEEDED',
  UNKNOWN_ORDER: 'ORDER.UNKNOWN_ORDER',
  USER_LOCKED: 'GENERAL.USER_LOCKED',
  VERIFICATION_NEEDED: 'FUNDING.VERIFICATION_NEEDED',
}

/** A key may also stand for a whole group of texts. */
export const hasApiErrorCodeTranslation = ({ value }: ApiErrorCode) =>
  i18next.exists(value) && typeof i18next.t(value, { returnObjects: true }) === 'string'

/** The key of what tells the reason, if that is known. */
export const findTextOfCode = (code: ApiErrorCode) => {
  if (hasApiErrorCodeTranslation(code)) return code.value
  const text = TEXTS_BY_REASON[code.value.split('.').at(-1) ?? '']
  return text && `API_ERROR.${text}`
}

/** They say no more than that nothing was done. */
const WITHOUT_REASON: readonly ApiErrorCode[] = [API_GENERAL_BAD_REQUEST, API_GENERAL_INVALID_ARGUMENTS]

/**
 * Why nothing was done, such as a limit or a lost connection, in the user's language; nothing where the exchange has given no
 * reason, or one that isn't known.
 */
export const findReason = (code: ApiErrorCode) => {
  const key = WITHOUT_REASON.includes(code) ? undefined : findTextOfCode(code)
  return key && i18next.t(key)
}

/** The same for an error that says "Order:Rate limit exceeded". */
export const findReasonOf = (message: string) => {
  const [errorClass, type] = message.split(':')
  const code = getCodeOfItem({ errorClass, type })
  return code && findReason(code)
}

const REFUSED_FIELD = /^API_ERROR\.(API\.INVALIDPARAMETER|GENERAL\.INVALID_ARGUMENTS)/

/** Only a code that stands for a lost connection may tell of one: any other is a refusal of the exchange. */
const getGeneralText = (code: ApiErrorCode) => {
  if (code === API_CONNECTION_ERROR) return code.value
  return (REFUSED_FIELD.test(code.value) ? API_GENERAL_INVALID_ARGUMENTS : API_GENERAL_BAD_REQUEST).value
}

/** `defaultMessage` is a key, or a text as it stands, for a code that has no text of its own. */
export const translateApiErrorCode = (
  code: ApiErrorCode,
  { defaultMessage = getGeneralText(code) }: { defaultMessage?: string } = {},
) => i18next.t(findTextOfCode(code) ?? defaultMessage)
