import { wasNeverSent } from '../csrf'
import { ERROR_RATE_LIMIT_EXCEEDED } from '../httpStatus'
import { ApiError } from '../internalApi/ApiError'
import { getInternalApiErrorsBySeverity, type Envelope } from '../reply'
import { InternalApiHttpClientError } from '../resourceClient/InternalApiHttpClientError'
import { isVwebRequestError } from '../runtime/VwebRequestError'

interface Reply {
  status?: number
  data?: unknown
}

const getReply = (error: unknown): Reply => {
  if (error instanceof ApiError) return { status: error.code, data: error.data }
  if (isVwebRequestError(error)) return { status: error.response.status, data: error.vwebData }
  if (error instanceof InternalApiHttpClientError) return { status: error.response.status, data: error.data }
  // `InternalApiConnection` tells it without the reply.
  return error instanceof Error && error.message === ERROR_RATE_LIMIT_EXCEEDED ? { status: 429 } : {}
}

/** What the exchange says when it stopped waiting for its own services, which may have done the work. */
const IS_UNSURE = /^(unavailable|timeout|deadline)/i

const getErrors = (data: unknown) =>
  getInternalApiErrorsBySeverity((data as Partial<Envelope> | undefined)?.errors).errors

/**
 * Whether a change that failed is sure not to have happened: the exchange has said no, or the change was never sent. After
 * a lost connection, a time-out, a fault of the server or a reply that can't be read, it may have happened all the same.
 */
export const isRefusal = (error: unknown) => {
  if (wasNeverSent(error)) return true
  const { status = 0, data } = getReply(error)
  const errors = getErrors(data)
  if (errors.some(({ type = '' }) => IS_UNSURE.test(type))) return false
  if (status >= 400 && status < 500) return status !== 408
  return status >= 200 && status < 300 && errors.length > 0
}
