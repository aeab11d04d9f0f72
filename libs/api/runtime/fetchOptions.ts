import type { Query } from '../address'
import { getCsrfToken, type RequestDefaults } from '../csrf'
import { createHeaders, CSRF_TOKEN_HEADER, type HeaderRecord } from '../headers'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import type { HttpMethod } from '../HttpMethod'
import { isJson, isPlainRecord, objectToFormData, toJsonPayload, type Payload } from '../payload'
import type { ReadData } from '../reply'
import {
  getTransportOptions,
  type FetchOptions,
  type ProgressListeners,
  type TransportOptions,
} from '../transport'
import {
  getConfigOptions,
  replaceCsrfAuth,
  type ConfigOptions,
  type RequestConfig,
  type VwebRequestConfig,
} from './requestConfig'
import { parseFetchResponse } from './VwebRequestError'

export interface RequestOptions extends TransportOptions, ProgressListeners {
  method?: HttpMethod
  body?: unknown
  headers?: HeaderRecord
}

export interface OperationRecord {
  id: string
  module: string
  /** The path with its placeholders: "/orders/{order_id}". */
  route: string
}

/** A described request, as an operation hands it over. */
export interface RequestDescription {
  path: string
  query: Query
  config: RequestConfig
  options: RequestOptions
  operation: OperationRecord
  custom?: { parser?: ReadData }
  /** Goes on when somebody signs in or out meanwhile. */
  outlivesSession?: true
}

export const createPayload = (body: unknown, headers: HeaderRecord): Payload => {
  const name = Object.keys(headers).find(header => header.toLowerCase() === 'content-type')
  const contentType = name && headers[name]
  if (typeof body === 'string') {
    return { body, contentType: contentType ?? (isJson(body) ? HttpHeaderContentType.Json : undefined) }
  }
  // Without a content type, the transport writes its own, which holds the form's boundary.
  if (body instanceof FormData) return { body }
  if (!isPlainRecord(body)) return { body, contentType }
  if (contentType === HttpHeaderContentType.FormData) return { body: objectToFormData(body) }
  return toJsonPayload(body, contentType)
}

export const getFetchOptions = async (
  { options }: Pick<RequestDescription, 'options'>,
  defaults: RequestDefaults,
  { domain, csrf, segmentation, isSameUser }: ConfigOptions,
): Promise<FetchOptions> => {
  const method = (options.method ?? 'GET').toUpperCase()
  const headers = { ...defaults.headers, ...options.headers }
  const { body, contentType } = createPayload(options.body, headers)
  const csrfToken = await getCsrfToken(
    {
      domain,
      method,
      csrfAuth: csrf.auth,
      csrfContextId: csrf.contextId,
      csrfToken: headers[CSRF_TOKEN_HEADER],
      requestDefaults: defaults,
      signal: options.signal,
      onCsrfAuthRenewed: replaceCsrfAuth,
      isSameUser,
    },
    parseFetchResponse,
  )
  return {
    ...getTransportOptions(options, defaults),
    method,
    body,
    headers: createHeaders(headers, { csrfToken, contentType, segmentation }),
  }
}

export const getOptions = async (config: VwebRequestConfig, description: RequestDescription) => {
  const configOptions = getConfigOptions(config, description.config)
  const fetchOptions = await getFetchOptions(description, config.requestDefaults ?? {}, configOptions)
  return { configOptions, fetchOptions }
}
