import { runInSession, watchSession } from '@veltra/framework/session'
import { buildInternalApiUrl, type Query } from '../address'
import { createListeners } from '../createListeners'
import { isPlainRecord } from '../payload'
import type { Envelope, ReadData, WarningOptions } from '../reply'
import { segmentation } from '../segmentation'
import { sendRequest } from '../transport'
import { createFetchParams, type FetchConfig, type ResourceRequestOptions } from './createFetchParams'
import {
  InternalApiHttpClientError,
  parseFetchCustomResponse,
  parseFetchResponse,
} from './InternalApiHttpClientError'
import { logInternalApiError, type ErrorLogger } from './logInternalApiError'

export interface ClientConfig extends FetchConfig {
  errors?: WarningOptions
  /** Gets every failed reply, when there is one. */
  sentryLogger?: ErrorLogger
}

export interface ResourceResult<Data> {
  response: Response
  data: Data
}

/** A request that got a reply. `options` hold what was sent, with passwords and codes: never log or report them. */
export interface RequestEvent {
  response: Response
  path: string
  options: ResourceRequestOptions
  data?: unknown
  /** Absent on success. */
  error?: InternalApiHttpClientError
}

type Parse<Data> = (
  response: Response,
  options: { parseResponseData?: ReadData; errors: WarningOptions; signal?: AbortSignal | null },
) => Promise<Data>

const createDefaultConfig = (config: Partial<ClientConfig>): ClientConfig => ({
  domain: '',
  segmentation,
  ...config,
})

const copyDeep = <Value>(value: Value): Value => {
  if (!isPlainRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, copyDeep(member)])) as Value
}

/** Sends what the resources describe. It sends once: nothing here retries, and a time-out comes with `options.signal`. */
export class InternalApiHttpClient {
  #config: ClientConfig
  readonly #listeners = createListeners<RequestEvent>()

  constructor(config: Partial<ClientConfig>) {
    this.#config = createDefaultConfig(config)
  }

  /** Gives a copy: only `setConfig` changes the configuration. */
  getConfig() {
    return copyDeep(this.#config)
  }

  /** Holds for later requests: `setConfig(config => ({ ...config, domain }))`. */
  setConfig(update: (config: ClientConfig) => ClientConfig) {
    this.#config = update(this.getConfig())
    return this.getConfig()
  }

  /** The listener hears of every request that got a reply, before the caller does. */
  addRequestListener(listener: (event: RequestEvent) => void) {
    this.#listeners.add(listener)
  }

  deleteRequestListener(listener: (event: RequestEvent) => void) {
    this.#listeners.delete(listener)
  }

  buildInternalApiUrl(path: string, query?: Query) {
    return buildInternalApiUrl(path, { domain: this.#config.domain, query })
  }

  request<Result>(path: string, options: ResourceRequestOptions = {}) {
    return this.#send<Envelope<Result>>(path, options, parseFetchResponse)
  }

  /** For replies in a form of their own, read by `options.parseResponseData` or as plain JSON. */
  requestCustom(path: string, options: ResourceRequestOptions = {}) {
    return this.#send(path, options, parseFetchCustomResponse)
  }

  #send<Data>(
    path: string,
    options: ResourceRequestOptions,
    parse: Parse<Data>,
  ): Promise<ResourceResult<Data>> {
    const config = this.#config
    const isSessionOver = watchSession()
    /** What became of an earlier session's request says nothing about the session of now. */
    const tell = (event: Omit<RequestEvent, 'path' | 'options'>) => {
      if (!isSessionOver()) this.#listeners.tell({ ...event, path, options })
    }
    const fail = (error: unknown): never => {
      if (error instanceof InternalApiHttpClientError) {
        tell({ response: error.response, data: error.data, error })
        logInternalApiError(path, options, error, config.sentryLogger)
      }
      throw error
    }

    const steps = async (checkSession?: () => void) => {
      // That its token is refused may be the first sign of the session's end.
      const params = await createFetchParams(path, config, options).catch(fail)
      checkSession?.()
      const response = await sendRequest(params.url, params.options)
      const { parseResponseData, signal } = options
      const errors = { ...config.errors, ...options.errors }
      const data = await parse(response, { parseResponseData, errors, signal }).catch(fail)
      tell({ response, data })
      return { response, data }
    }
    return options.outlivesSession ? steps() : runInSession(steps)
  }
}
