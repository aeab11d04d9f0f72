import { runInSession, watchSession } from '@veltra/framework/session'
import { createUrl, getPathParams, type Query } from '../address'
import { createListeners } from '../createListeners'
import type { Envelope } from '../reply'
import { sendRequest, sendRequestWithProgress, type FetchOptions } from '../transport'
import { getOptions, type OperationRecord, type RequestDescription } from './fetchOptions'
import { followSession } from './followSession'
import { getConfigOptions, getVwebRequestConfig, type ConfigOptions } from './requestConfig'
import { isVwebRequestError, parseFetchCustomResponse, parseFetchResponse } from './VwebRequestError'

export interface RequestInformation {
  /** As sent, with passwords and tokens: never log or report body and headers. */
  fetch: { url: string; options: FetchOptions }
  path: string
  basePath: string
  pathParams: Record<string, string>
  query: Query
  operation: OperationRecord
}

export interface VwebResult<Data> {
  response: Response
  request: RequestInformation
  data: Data
}

const listeners = createListeners<{ request: RequestInformation; error?: unknown }>()

/** The listener hears of every request that got a reply, before the caller does; `error` is absent on success. */
export const addVwebRequestListener = ({ listener }: { listener: Parameters<typeof listeners.add>[0] }) =>
  listeners.add(listener)

type Send = (url: string, options: FetchOptions, description: RequestDescription) => Promise<Response>
type Parse<Data> = (
  response: Response,
  description: RequestDescription,
  options: ConfigOptions,
) => Promise<Data>

const run = <Data>(
  description: RequestDescription,
  send: Send,
  parse: Parse<Data>,
): Promise<VwebResult<Data>> => {
  const { path, query, operation, options, outlivesSession } = description
  const isSessionOver = watchSession()
  /** What became of an earlier session's request says nothing about the session of now. */
  const tell = (request: RequestInformation, error?: unknown) => {
    if (!isSessionOver()) listeners.tell({ request, error })
  }

  const parseAndTell = async (response: Response, request: RequestInformation, config: ConfigOptions) => {
    try {
      const data = await parse(response, description, config)
      tell(request)
      return data
    } catch (error) {
      tell(request, error)
      throw error
    }
  }

  const steps = async (checkSession?: () => void) => {
    const config = getVwebRequestConfig()
    if (!config) throw new Error(`No config found for vweb request: ${path}`)
    const { domain, basePath } = getConfigOptions(config, description.config)
    const url = createUrl({ domain, basePath, path, query })
    const pathParams = getPathParams(path, operation.route)
    const describe = (fetchOptions: FetchOptions): RequestInformation => ({
      fetch: { url, options: fetchOptions },
      path,
      basePath,
      pathParams,
      query,
      operation,
    })

    const { configOptions, fetchOptions } = await getOptions(config, description).catch((error: unknown) => {
      // That its token is refused may be the first sign of the session's end.
      if (isVwebRequestError(error)) tell(describe({ method: options.method ?? 'GET', headers: {} }), error)
      throw error
    })
    checkSession?.()
    const request = describe(fetchOptions)
    const { options: sent, release } = followSession(fetchOptions, outlivesSession)
    try {
      const response = await send(url, sent, description)
      return { response, request, data: await parseAndTell(response, request, configOptions) }
    } finally {
      release()
    }
  }
  return outlivesSession ? steps() : runInSession(steps)
}

const parseEnvelope =
  <Result>(): Parse<Envelope<Result>> =>
  (response, { options }, { errors }) =>
    parseFetchResponse(response, { errors, signal: options.signal })

/** Sends a described request. It is sent once: nothing here retries, and a time-out comes with `options.signal`. */
export const vwebRequest = <Result>(description: RequestDescription) =>
  run(description, sendRequest, parseEnvelope<Result>())

/** The same for a reply in a form of its own, read by `custom.parser` or as plain JSON. */
export const vwebRequestCustom = (description: RequestDescription) =>
  run(description, sendRequest, (response, { custom, options }) =>
    parseFetchCustomResponse(response, { parseResponseData: custom?.parser, signal: options.signal }),
  )

/** The same as `vwebRequest`, telling `options.onProgress` and `options.onUploadProgress` how far it is. */
export const vwebRequestXhr = <Result>(description: RequestDescription) =>
  run(
    description,
    (url, fetchOptions, { options }) => sendRequestWithProgress(url, fetchOptions, options),
    parseEnvelope<Result>(),
  )
