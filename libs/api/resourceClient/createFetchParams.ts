import { buildInternalApiUrl, type Query } from '../address'
import { getCsrfToken, type RequestDefaults } from '../csrf'
import type { SegmentationRecord } from '../encodeSegmentationHeader'
import { createHeaders, CSRF_TOKEN_HEADER, type HeaderRecord } from '../headers'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import type { HttpMethod } from '../HttpMethod'
import { isJson, isPlainRecord, objectToFormData, toJsonPayload, type Payload } from '../payload'
import type { ReadData, WarningOptions } from '../reply'
import { getTransportOptions, type FetchOptions, type TransportOptions } from '../transport'
import type { CsrfContextId } from './CsrfContextId'
import { parseFetchResponse } from './InternalApiHttpClientError'

export interface FetchConfig {
  domain: string
  segmentation: SegmentationRecord
  requestDefaults?: RequestDefaults
  csrf?: { auth?: () => string | null | undefined }
}

export interface ResourceRequestOptions extends TransportOptions {
  method?: HttpMethod
  body?: unknown
  /** How the body is sent. */
  type?: HttpHeaderContentType
  query?: Query
  headers?: HeaderRecord
  csrf?: { contextId?: CsrfContextId; auth?: string | null }
  segmentation?: Partial<SegmentationRecord>
  domain?: string
  /** Laid over the configured ones. */
  errors?: WarningOptions
  /** Reads the reply's body, in place of the reader for JSON. */
  parseResponseData?: ReadData
  /** Goes on when somebody signs in or out meanwhile. */
  outlivesSession?: true
}

export const createBody = (body: unknown, type?: HttpHeaderContentType): Payload => {
  if (body === undefined || body === null) return {}
  if (isPlainRecord(body)) {
    return type === HttpHeaderContentType.FormData ? { body: objectToFormData(body) } : toJsonPayload(body)
  }
  const isJsonText = typeof body === 'string' && (type === HttpHeaderContentType.Json || isJson(body))
  return { body, contentType: isJsonText ? HttpHeaderContentType.Json : undefined }
}

/** The address and the transport options of one call of the resource client. */
export const createFetchParams = async (
  path: string,
  config: FetchConfig,
  options: ResourceRequestOptions = {},
): Promise<{ url: string; options: FetchOptions }> => {
  const { method = 'GET', query, csrf, signal, domain = config.domain } = options
  const { requestDefaults } = config
  const headers = { ...requestDefaults?.headers, ...options.headers }
  const { body, contentType } = createBody(options.body, options.type)
  const csrfToken = await getCsrfToken(
    {
      domain,
      method,
      csrfAuth: csrf?.auth ?? config.csrf?.auth?.(),
      csrfContextId: csrf?.contextId,
      csrfToken: headers[CSRF_TOKEN_HEADER],
      requestDefaults,
      signal,
    },
    parseFetchResponse,
  )
  return {
    url: buildInternalApiUrl(path, { domain, query }),
    options: {
      ...getTransportOptions(options, requestDefaults),
      method: method.toUpperCase(),
      body,
      headers: createHeaders(headers, {
        csrfToken,
        contentType,
        segmentation: { ...config.segmentation, ...options.segmentation },
      }),
    },
  }
}
