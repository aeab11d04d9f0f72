import type { ErrorItem } from '@veltra/api/reply'
import { HttpFailure, type FailedRequest } from './client'

/** Why a call has failed: in the exchange's own words where it gave any. */
export const parseErrors = (failure?: Pick<HttpFailure, 'details'>): ErrorItem | string | undefined => {
  if (!failure) return undefined
  const { response } = failure.details
  if (!response) return { type: 'Internal error' }
  const { errors, error } = (response.data ?? {}) as {
    errors?: ErrorItem[] | null
    error?: ErrorItem | string
  }
  const entry =
    errors?.find(item => item.severity === 'E' || item.error) ??
    errors?.find(({ severity }) => severity === 'W') ??
    error
  if (entry) return entry
  if (response.status >= 500) return { type: 'Internal error' }
  return { type: response.status >= 400 ? 'Bad request' : 'Unknown error' }
}

/** What a failed call of this library ends with. */
export class ApiError extends Error {
  readonly isHttpClientError = false
  readonly originalErrorMessage: string
  readonly config: FailedRequest['config']
  readonly request: FailedRequest['request']
  readonly response: FailedRequest['response']
  readonly code: FailedRequest['code']

  constructor(
    message: string,
    failure: HttpFailure,
    /** What the exchange found fault with. */
    readonly field?: string,
    readonly value?: unknown,
    readonly msg?: string,
  ) {
    super(message)
    this.name = 'ApiError'
    this.originalErrorMessage = failure.message
    const { config, request, response, code } = failure.details
    this.config = config
    this.request = request
    this.response = response
    this.code = code
  }

  toJSON() {
    const { originalErrorMessage, message, request, response, code, config, value, msg } = this
    return { originalErrorMessage, message, request, response, code, config, value, msg }
  }
}

export const handleAPIError = (error: unknown): never => {
  if (!(error instanceof HttpFailure)) throw error
  const entry = parseErrors(error)
  const {
    type,
    field,
    value,
    msg,
    error: text,
  }: ErrorItem = typeof entry === 'object' ? entry : { msg: entry }
  throw new ApiError(msg ?? text ?? type ?? error.message, error, field, value, msg)
}
