import { ApiError } from '../internalApi/ApiError'
import { InternalApiHttpClientError } from '../resourceClient/InternalApiHttpClientError'
import { isVwebRequestError } from '../runtime/VwebRequestError'
import { getApiErrors } from './getApiErrors'

/** Nothing for a failure that is no reply of the exchange. */
export const getReply = (error: unknown) => {
  if (error instanceof ApiError) return { status: error.code, headers: error.headers }
  if (error instanceof InternalApiHttpClientError || isVwebRequestError(error)) return error.response
  return undefined
}

/**
 * Status and code of a refused request, "400 Order:Insufficient funds". That is all that a report may tell of a reply:
 * the rest of it repeats what the user has typed.
 */
export const describeFailure = (error: unknown) => {
  const reply = getReply(error)
  if (!reply) return undefined
  const { errorClass, type } = getApiErrors(error)?.[0] ?? {}
  return [reply.status, [errorClass, type].filter(Boolean).join(':')].filter(Boolean).join(' ')
}
