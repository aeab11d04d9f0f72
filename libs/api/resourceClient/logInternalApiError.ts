import { buildInternalApiUrl } from '../address'
import type { ResourceRequestOptions } from './createFetchParams'
import type { InternalApiHttpClientError } from './InternalApiHttpClientError'

const ERR_TRACKING_API_CLIENT_NAME = 'InternalApiClient'

interface ErrorReport {
  level: 'error'
  tags: Record<string, string | number | null | undefined>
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

/**
 * Tells status and code alone, as the rest repeats what the user typed. Whatever goes wrong in here, the request ends as it
 * would have.
 */
export const logInternalApiError = (
  path: string,
  { method = 'GET' }: ResourceRequestOptions,
  error: InternalApiHttpClientError,
  logger?: ErrorLogger,
) => {
  try {
    if (!logger || logger.ignoreErrors?.(error)) return
    const { response, type, errorClass } = error
    const apiPath = buildInternalApiUrl(path.split('?')[0] ?? path)
    const signature = getErrorResponseDetailedSignature(method, apiPath, response.status, type ?? errorClass)
    logger.captureMessage(signature, {
      level: 'error',
      tags: {
        apiClient: ERR_TRACKING_API_CLIENT_NAME,
        apiMethod: method,
        apiPath,
        apiStatus: response.status,
        apiErrorType: type,
        apiErrorClass: errorClass,
        apiRequestID: response.headers.get('x-request-id'),
        apiTraceID: response.headers.get('x-trace-id'),
      },
    })
  } catch {
    // A report that fails is no matter of the one who sent the request.
  }
}
