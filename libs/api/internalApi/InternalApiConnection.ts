import { buildConfig } from '@veltra/framework/buildConfig'
import { runInSession } from '@veltra/framework/session'
import { errorReporting } from '@veltra/platform/errorReporting'
import { BASE_PATH } from '../address'
import { encodeSegmentationHeader } from '../encodeSegmentationHeader'
import {
  CF_ACCESS_CLIENT_ID_HEADER,
  CF_ACCESS_CLIENT_SECRET_HEADER,
  CSRF_TOKEN_HEADER,
  IP_ADDRESS_HEADER,
  overrideHeaders,
  type HeaderRecord,
} from '../headers'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import { ERROR_RATE_LIMIT_EXCEEDED } from '../httpStatus'
import { getInternalApiErrorsBySeverity, type Envelope } from '../reply'
import { Segmentation } from '../segmentation'
import { sendRequest } from '../transport'
import { ApiError } from './ApiError'

const { Feature } = Segmentation
const DEFAULT_REFERER = '/u/trade'
export const DEFAULT_USER_AGENT = 'Veltra API client'

/** The pair that opens an access-guarded exchange. */
interface CfClient {
  id: string
  secret: string
}

export interface ServiceOptions {
  userAgent: string
  channelID: number
  deviceType: number
  product: number
  clientId?: string
  clientSecret?: string
}

interface HeaderOptions extends Partial<Pick<ServiceOptions, 'channelID' | 'deviceType' | 'product'>> {
  /** Path of the web page on whose behalf the request is made. */
  referer?: string
  /** The session's value with which CSRF tokens are asked for. */
  csrfAuth?: string | null
  csrfToken?: string
  feature?: number
  /** The answer to a proof-of-work challenge. */
  challenge2?: string
  additionalHeaders?: HeaderRecord
}

export interface InternalApiRequestOptions extends HeaderOptions {
  method?: string
  body?: unknown
  signal?: AbortSignal
  /** Measures the request. */
  sendTransactionEvent?: boolean
  transactionName?: string
}

/** Sends requests whose headers and address the caller sees and sets itself. */
export class InternalApiConnection {
  apiUrl: string
  readonly options: ServiceOptions
  readonly userAgent: string
  cfClient?: CfClient

  constructor(apiUrl: string, options: ServiceOptions) {
    const { userAgent, clientId: id, clientSecret: secret } = options
    this.apiUrl = apiUrl
    this.options = options
    this.userAgent = userAgent || DEFAULT_USER_AGENT
    if (id && secret) this.cfClient = { id, secret }
  }

  get baseUrl() {
    return this.apiUrl + BASE_PATH
  }

  getApiUrl() {
    return this.apiUrl
  }

  setApiUrl(apiUrl: string) {
    this.apiUrl = apiUrl
  }

  setCfClient(cfClient: CfClient) {
    this.cfClient = cfClient
  }

  getRequestHeaders({
    referer = DEFAULT_REFERER,
    csrfAuth,
    csrfToken,
    channelID = this.options.channelID,
    deviceType = this.options.deviceType,
    product = this.options.product,
    feature = Feature.Undefined,
    challenge2,
    additionalHeaders = {},
  }: HeaderOptions = {}): HeaderRecord {
    const own: HeaderRecord = {
      'Content-Type': HttpHeaderContentType.Json,
      'User-Agent': this.userAgent,
      'X-VOrigin': encodeSegmentationHeader(channelID, deviceType, product, feature),
      Referer: this.apiUrl + referer,
      'Csrf-Auth': csrfAuth ?? undefined,
      'x-pow': challenge2,
      [CF_ACCESS_CLIENT_ID_HEADER]: this.cfClient?.id,
      [CF_ACCESS_CLIENT_SECRET_HEADER]: this.cfClient?.secret,
      [CSRF_TOKEN_HEADER]: csrfToken,
      [IP_ADDRESS_HEADER]: buildConfig.E2E_MODE ? buildConfig.E2E_RANDOM_IP : undefined,
    }
    const given = Object.entries(own).filter(([, value]) => value)
    return overrideHeaders(additionalHeaders, Object.fromEntries(given))
  }

  /** Ends with the session, as everything that is sent from here is about the user. */
  fetchResponse<Body = unknown>(path: string, options?: InternalApiRequestOptions) {
    return runInSession(() => this.send<Body>(path, options))
  }

  private async send<Body>(path: string, options: InternalApiRequestOptions = {}) {
    const { method = 'GET', body, signal, referer = DEFAULT_REFERER } = options
    const transactionName = options.transactionName ?? `${method} ${path.split('?')[0]}`
    const transaction =
      options.sendTransactionEvent && errorReporting.startTransaction(transactionName, 'http.request')

    const response = await sendRequest(this.baseUrl + path, {
      method,
      headers: this.getRequestHeaders(options),
      body: body === undefined ? undefined : JSON.stringify(body),
      signal,
      referrer: this.apiUrl + referer,
    })
    if (transaction) transaction.finish(response.status)

    if (response.status === 429) throw new Error(ERROR_RATE_LIMIT_EXCEEDED, { cause: response })
    if (!response.ok) throw new ApiError(await response.text(), response.status, response.headers)
    const text = await response.text()
    const data = JSON.parse(text) as Body
    // The exchange also says no in a success.
    if (getInternalApiErrorsBySeverity((data as Partial<Envelope> | null)?.errors).errors.length > 0) {
      throw new ApiError(text, response.status, response.headers)
    }
    return { headers: response.headers, body: data }
  }

  async fetch<Body = unknown>(path: string, options?: InternalApiRequestOptions) {
    return (await this.fetchResponse<Body>(path, options)).body
  }

  protected async fetchCsrfToken(contextId: string, options: InternalApiRequestOptions) {
    const { result } = await this.fetch<Envelope<{ csrf_token?: string }>>(`/csrf/${contextId}`, options)
    return result?.csrf_token
  }

  /** Gives the empty text where there is no token to be had. */
  getCsrfToken(contextId: string, csrfAuth?: string | null, referer?: string, feature?: number) {
    return this.fetchCsrfToken(contextId, { referer, csrfAuth, feature }).catch((error: unknown) => {
      console.debug('CSRF token generation failed (csrfAuth invalidated?)', error)
      return ''
    })
  }
}
