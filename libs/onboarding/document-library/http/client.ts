import { overrideHeaders, type HeaderRecord } from '@veltra/api/headers'
import { HttpHeaderContentType } from '@veltra/api/HttpHeaderContentType'
import { getInternalApiErrorsBySeverity, type Envelope } from '@veltra/api/reply'
import { createPayload } from '@veltra/api/runtime/fetchOptions'
import { getVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import {
  commonParseResponseData,
  sendRequest,
  sendRequestWithProgress,
  type FetchOptions,
} from '@veltra/api/transport'

declare global {
  // Set by the exchange's web pages.
  var __basePath: string | undefined
  var __internalAuth: string | undefined
}

export interface HttpRequest {
  url: string
  method?: string
  headers?: HeaderRecord
  data?: unknown
  signal?: AbortSignal
  onUploadProgress?: (progress: ProgressEvent) => void
}

export interface HttpResponse {
  status: number
  headers: Headers
  data: Partial<Envelope> | undefined
}

export interface FailedRequest {
  config: HttpRequest
  /** As it was sent, with its token. */
  request: FetchOptions
  response?: HttpResponse
  code: 'ERR_NETWORK' | 'ERR_REFUSED'
}

/** A request without an answer, or with one that says no. */
export class HttpFailure extends Error {
  constructor(
    message: string,
    readonly details: FailedRequest,
  ) {
    super(message)
    this.name = 'HttpFailure'
  }
}

/** What the host does to each request and response of this library. */
export const interceptors = {
  request: [] as ((request: HttpRequest) => HttpRequest)[],
  response: [] as ((response: HttpResponse) => HttpResponse)[],
}

const COMMON_HEADERS = {
  'x-requested-with': 'XMLHTTPRequest',
  'Content-Type': HttpHeaderContentType.Json,
  Accept: 'application/json',
}

/** A page says where the exchange is, and else is at home there. The app knows it from its own requests. */
const getBaseUrl = () => globalThis.__basePath || getVwebRequestConfig()?.domain || ''

/** Sends requests with the headers, hooks and address of now. */
export const createClient = () => {
  const baseUrl = getBaseUrl()
  const hooks = { request: [...interceptors.request], response: [...interceptors.response] }

  return async (description: HttpRequest) => {
    const config = hooks.request.reduce((request, change) => change(request), description)
    const { url, method = 'GET', data, signal, onUploadProgress } = config
    const headers = overrideHeaders(COMMON_HEADERS, config.headers ?? {})
    const { body, contentType } = createPayload(data, headers)
    const request = {
      method,
      headers: overrideHeaders(headers, { 'Content-Type': contentType }),
      body,
      signal,
      // On its own pages, too, the exchange knows the user by cookies.
      credentials: baseUrl ? ('include' as const) : ('same-origin' as const),
    }
    // A picture may take longer than an answer.
    const sent =
      onUploadProgress || body instanceof FormData
        ? sendRequestWithProgress(baseUrl + url, request, { onUploadProgress })
        : sendRequest(baseUrl + url, request)
    const reply = await sent.catch(({ message }: Error) => {
      throw new HttpFailure(message, { config, request, code: 'ERR_NETWORK' })
    })
    const answer = (await commonParseResponseData(reply, signal)) as HttpResponse['data']
    const response = { status: reply.status, headers: reply.headers, data: answer }
    // The exchange also says no in a success.
    if (!reply.ok || getInternalApiErrorsBySeverity(response.data?.errors).errors.length > 0)
      throw new HttpFailure(`Refused with status ${reply.status}`, {
        config,
        request,
        response,
        code: 'ERR_REFUSED',
      })
    return hooks.response.reduce<HttpResponse>((it, change) => change(it), response)
  }
}
