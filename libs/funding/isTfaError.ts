import type { TfaMethod } from '@veltra/api/enumerations'
import {
  API_AUTH_PERMISSION_DENIED,
  API_GENERAL_PERMISSION_DENIED,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'

/** Also when the app knows of no second factor. */
export const isPermissionDenied = (error?: ApiErrorCode) =>
  [API_GENERAL_PERMISSION_DENIED, API_AUTH_PERMISSION_DENIED].some(({ value }) => value === error?.value)

/** Whether the exchange has refused the second factor, so that it has to be asked for again. */
export const isTfaError = (method?: TfaMethod, error?: ApiErrorCode) => !!method && isPermissionDenied(error)
