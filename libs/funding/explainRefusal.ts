import i18next from 'i18next'
import {
  API_CONNECTION_ERROR,
  API_GENERAL_BAD_REQUEST,
  API_GENERAL_INVALID_ARGUMENTS,
  translateApiErrorCode,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'

/** They say no more than that nothing was done. */
const WITHOUT_REASON: readonly ApiErrorCode[] = [
  API_CONNECTION_ERROR,
  API_GENERAL_BAD_REQUEST,
  API_GENERAL_INVALID_ARGUMENTS,
]

/** Why money didn't move, such as a limit; what the key says where the exchange has given no reason. */
export const explainRefusal = (code: ApiErrorCode | undefined, defaultKey: string) =>
  code && !WITHOUT_REASON.includes(code)
    ? translateApiErrorCode(code, { defaultMessage: defaultKey })
    : i18next.t(defaultKey)
