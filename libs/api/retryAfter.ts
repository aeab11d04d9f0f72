import { getExchangeTime } from './exchangeTime'
import { ApiError } from './internalApi/ApiError'
import { InternalApiHttpClientError } from './resourceClient/InternalApiHttpClientError'
import { isVwebRequestError } from './runtime/VwebRequestError'

const getHeaders = (error: unknown) => {
  if (error instanceof ApiError) return error.headers
  if (isVwebRequestError(error) || error instanceof InternalApiHttpClientError) return error.response.headers
  // `InternalApiConnection` tells of too many requests by a plain error.
  return error instanceof Error && error.cause instanceof Response ? error.cause.headers : undefined
}

/** For how many milliseconds the exchange wants to be left alone after this failure: it names seconds, or a moment. */
export const getRetryAfter = (error: unknown) => {
  const text = getHeaders(error)?.get('retry-after') ?? ''
  const pause = /^\d+$/.test(text) ? Number(text) * 1000 : Date.parse(text) - getExchangeTime()
  return pause > 0 ? pause : 0
}
