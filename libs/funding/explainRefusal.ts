import i18next from 'i18next'
import { API_CONNECTION_ERROR, findReason, type ApiErrorCode } from '@veltra/api/errorCodes'

/**
 * Why money didn't move, such as a limit or a lost connection; what the key says where the exchange has given no reason.
 */
export const explainRefusal = (code: ApiErrorCode | undefined, defaultKey: string) =>
  (code && findReason(code)) ?? i18next.t(code === API_CONNECTION_ERROR ? code.value : defaultKey)
