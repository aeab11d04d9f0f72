import { buildInternalApiUrl, encodeQuery } from '../address'
import type { ResourceRequestOptions } from './createFetchParams'
import type { InternalApiHttpClientError } from './InternalApiHttpClientError'

const ERR_TRACKING_API_CLIENT_NAME = 'InternalApiClient'
const ERR_TRACKING_EMPTY_QUERY_PARAMS = '<empty>'

interface ErrorReport {
  level: 'error'
  tags: Record<string, string | number | null | undefined>
  extra: Record<string, unknown>
}

/** The part of an error-reporting service that the client needs. */
export interface ErrorLogger {
  captureMessage: (message: string, report: ErrorReport) => unknown
  /** True for an error that need not be reported. */
  ignoreErrors?: (error: InternalApiHttpClientError) => boolean
}

/** What makes two failures the same to a reader of reports: "PUT /api/internal/orders 400 Invalid arguments". */
const getErrorResponseDetailedSignature = (...parts: readonly (string | number | undefined)[]) =>
  parts.filter(Boolean).join(' ')

/** Without the refused value, which may be a password. */
const captureErrorResponseExtras = ({ message, field, error }: InternalApiHttpClientError) => ({
  message,
  field,
  error,
})

/** Whatever goes wrong in here, the request ends as it would have. */
export const logInternalApiError = (
  path: string,
  { method = 'GET', query }: ResourceRequestOptions,
  error: InternalApiHttpClientError,
  logger?: ErrorLogger,
) => {
  try {
    if (!logger || logger.ignoreErrors?.(error)) return
    const { response, type, errorClass, msg } = error
    const apiPath = buildInternalApiUrl(path)
    const signature = getErrorResponseDetailedSignature(method, apiPath, response.status, type ?? errorClass)
    logger.captureMessage(signature, {
      level: 'error',
      tags: {
        apiClient: ERR_TRACKING_API_CLIENT_NAME,
        apiMethod: method,
        apiPath,
        apiQuery: encodeQuery(query) || ERR_TRACKING_EMPTY_QUERY_PARAMS,
        apiStatus: response.status,
        apiErrorType: type,
        apiErrorClass: errorClass,
        apiErrorMessage: msg,
        apiRequestID: response.headers.get('x-request-id'),
        apiTraceID: response.headers.get('x-trace-id'),
      },
      extra: captureErrorResponseExtras(error),
    })
  } catch {
    // A report that fails is no matter of the one who sent the request.
  }
}
