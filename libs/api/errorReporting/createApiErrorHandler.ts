import { buildConfig } from '@veltra/framework/buildConfig'
import { errorReporting } from '@veltra/platform/errorReporting'
import type { ApiErrorCode } from '../errorCodes/ApiErrorCode'
import * as codes from '../errorCodes/codes'
import { getApiErrorCode } from '../errorCodes/getApiErrorCode'
import { getApiErrors } from '../errorCodes/getApiErrors'
import { ERROR_RATE_LIMIT_EXCEEDED } from '../httpStatus'
import { ApiError } from '../internalApi/ApiError'
import { InternalApiHttpClientError } from '../resourceClient/InternalApiHttpClientError'
import { isVwebRequestError } from '../runtime/VwebRequestError'
import type { ErrorItem } from '../reply'
import { NETWORK_REQUEST_FAILED } from '../transport'
import { describePath } from './describePath'
import { isExpectedError } from './expectedErrors'

/** As any of the request layers describes what it sent. Only the method is looked at. */
type SentRequest = { method?: string } | { fetch: { options: { method?: string } } }

/** Called with true when the exchange has blocked the session. */
type OnSessionEnd = (isBlocked?: boolean) => void

const NOT_REPORTED: ReadonlySet<string> = new Set([ERROR_RATE_LIMIT_EXCEEDED, NETWORK_REQUEST_FAILED])

const SESSION_END: ReadonlySet<ApiErrorCode> = new Set([
  codes.API_GENERAL_NO_SESSION,
  codes.API_SESSION_INVALID_SESSION,
  codes.API_AUTH_MUST_LOGOUT,
])

const getMethod = (request: SentRequest) =>
  ('fetch' in request ? request.fetch.options.method : request.method)?.toUpperCase() ?? 'GET'

const getReply = (error: unknown) => {
  if (error instanceof ApiError) return { status: error.code, headers: error.headers }
  if (error instanceof InternalApiHttpClientError || isVwebRequestError(error)) return error.response
  return undefined
}

/** Without the refused value, which may be a password. */
const withoutValue = ({ errorClass, type, msg, field, error }: ErrorItem) => ({
  errorClass,
  type,
  msg,
  field,
  error,
})

const describeReply = ({ headers }: { headers: Headers }) => ({
  apiVersion: headers.get('x-version'),
  traceId: headers.get('x-trace-id'),
  envId: headers.get('x-env-id'),
})

const report = (error: Error, fullPath: string, method: string, code?: ApiErrorCode) => {
  const { path, extra, tags } = describePath(fullPath)
  const reply = getReply(error)
  const status = reply?.status || undefined
  const message = code?.value ?? error.message
  if (code && [path, fullPath].some(known => isExpectedError(known, status ?? 0, message))) return

  const items = getApiErrors(error)?.map(withoutValue)
  const apiErrorMessage = items?.[0]?.msg
  errorReporting.captureMessage(`[API]: ${method} ${path} "${message}"`, {
    level: 'error',
    fingerprint: ['api', method, path, ...(status ? [String(status)] : []), message],
    tags: {
      ...tags,
      ...(status && { apiErrorCode: String(status) }),
      ...(code && { apiError: message }),
      ...(apiErrorMessage && { apiErrorMessage }),
    },
    extra: {
      ...extra,
      method,
      path,
      errorCode: status,
      message,
      parsedError: code && (items ?? error.message),
      ...(reply && describeReply(reply)),
      ...(buildConfig.E2E_RANDOM_IP && { testIpAddress: buildConfig.E2E_RANDOM_IP }),
    },
  })
}

/**
 * Makes what every failed request goes through: an ended session is told to `onSessionEnd`, and what nobody expects
 * is reported, one group for each kind of failure.
 */
export const createApiErrorHandler =
  (onSessionEnd?: OnSessionEnd) => (error: Error, path: string, request: SentRequest) => {
    try {
      if (NOT_REPORTED.has(error.message)) return
      const code = getReply(error) && getApiErrorCode(error)
      if (code === codes.API_RISK_SESSION_BLOCKED) onSessionEnd?.(true)
      else if (code && SESSION_END.has(code)) onSessionEnd?.()
      else report(error, path, getMethod(request), code)
    } catch (fault) {
      errorReporting.captureException(fault)
    }
  }
