import type { ApiErrorCode } from './ApiErrorCode'
import { getApiErrorCode } from './getApiErrorCode'

/** A failed request, as the state tree keeps it. */
export interface ApiFailure {
  readonly code?: ApiErrorCode
  readonly message: string
}

export const parseApiError = (error: unknown): ApiFailure => ({
  code: getApiErrorCode(error) ?? undefined,
  message: error instanceof Error ? error.message : String(error),
})
