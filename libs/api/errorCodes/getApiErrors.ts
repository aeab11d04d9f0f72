import type { ErrorItem } from '../reply'
import { InternalApiHttpClientError } from '../resourceClient/InternalApiHttpClientError'
import { isVwebRequestError } from '../runtime/VwebRequestError'
import { InternalApiErrorType } from '../httpStatus'

// A gateway refuses an ended session with the bare status.
const NO_SESSION: readonly ErrorItem[] = [{ errorClass: 'General', type: InternalApiErrorType.NoSession }]

/** What the exchange gave as the reasons of a failure; nothing for one that never reached it. */
export const getApiErrors = (error: unknown): readonly ErrorItem[] | undefined => {
  if (error instanceof InternalApiHttpClientError) return [error]
  if (!isVwebRequestError(error)) return undefined
  return error.vwebErrors ?? (error.response.status === 401 ? NO_SESSION : undefined)
}
