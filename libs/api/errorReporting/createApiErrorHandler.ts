import { buildConfig } from '@veltra/framework/buildConfig'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { errorReporting } from '@veltra/platform/errorReporting'
import type { ApiErrorCode } from '../errorCodes/ApiErrorCode'
import * as codes from '../errorCodes/codes'
import { getApiErrorCode } from '../errorCodes/getApiErrorCode'
import { getReply } from '../errorCodes/describeFailure'
import { ERROR_RATE_LIMIT_EXCEEDED } from '../httpStatus'
import { NETWORK_REQUEST_FAILED } from '../transport'
import { describePath } from './describePath'
import { isExpectedError } from './expectedErrors'

interface SentOptions {
  method?: string
  signal?: AbortSignal | null
}

/** As any of the request layers describes what it sent. */
type SentRequest = SentOptions | { fetch: { options: SentOptions }; operation?: { route: string } }

/** Called with true when the exchange has blocked the session. */
type OnSessionEnd = (isBlocked?: boolean) => void

const NOT_REPORTED: ReadonlySet<string> = new Set([ERROR_RATE_LIMIT_EXCEEDED, NETWORK_REQUEST_FAILED])

const SESSION_END: ReadonlySet<ApiErrorCode> = new Set([
  codes.API_GENERAL_NO_SESSION,
  codes.API_GENERAL_INVALID_SESSION,
  codes.API_SESSION_NO_SESSION,
  codes.API_SESSION_INVALID_SESSION,
  codes.API_ERROR_SESSION_EXPIRED,
  codes.API_ERROR_INVALID_KEY,
  codes.API_AUTH_MUST_LOGOUT,
])

const getOptions = (request: SentRequest) => ('fetch' in request ? request.fetch.options : request)
const getMethod = (request: SentRequest) => getOptions(request).method?.toUpperCase() ?? 'GET'

/** The code of a refused field ends with the words of the exchange, which may repeat what the field held. */
const REFUSED_FIELD = /^(API_ERROR\.API\.INVALIDPARAMETER\.[^.]*)\..*/s
const KNOWN_CODES: ReadonlySet<unknown> = new Set(Object.values(codes))

const getReportedCode = (code: ApiErrorCode) =>
  KNOWN_CODES.has(code) ? code.value : code.value.replace(REFUSED_FIELD, '$1')

const describeReply = ({ headers }: { headers: Headers }) => ({
  apiVersion: headers.get('x-version'),
  traceId: headers.get('x-trace-id'),
  envId: headers.get('x-env-id'),
})

/** Of the reply only status and code: the rest repeats what the user has typed. */
const report = (error: Error, fullPath: string, request: SentRequest, code?: ApiErrorCode) => {
  const method = getMethod(request)
  const path = describePath(fullPath, 'operation' in request ? request.operation?.route : undefined)
  const reply = getReply(error)
  const status = reply?.status || undefined
  if (code && [path, fullPath].some(known => isExpectedError(known, status ?? 0, code.value))) return

  const message = code ? getReportedCode(code) : error.message
  errorReporting.captureMessage(`[API]: ${method} ${path} "${message}"`, {
    level: 'error',
    fingerprint: ['api', method, path, ...(status ? [String(status)] : []), message],
    tags: {
      ...(status && { apiErrorCode: String(status) }),
      ...(code && { apiError: message }),
    },
    extra: {
      method,
      path,
      errorCode: status,
      message,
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
      const reply = getReply(error)
      const isCancelled = !reply && getOptions(request).signal?.aborted
      if (isCancelled || error instanceof SessionEnded || NOT_REPORTED.has(error.message)) return
      const code = reply && getApiErrorCode(error)
      if (code === codes.API_RISK_SESSION_BLOCKED) onSessionEnd?.(true)
      else if (code && SESSION_END.has(code)) onSessionEnd?.()
      else report(error, path, request, code)
    } catch (fault) {
      errorReporting.captureException(fault)
    }
  }
