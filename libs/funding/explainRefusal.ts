import i18next from 'i18next'
import { findReason, type ApiErrorCode } from '@veltra/api/errorCodes'

/** Why money didn't move; what the key says where the exchange has given no reason. */
export const explainRefusal = (code: ApiErrorCode | undefined, defaultKey: string) =>
  (code && findReason(code)) ?? i18next.t(defaultKey)
