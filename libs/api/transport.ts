import { learnExchangeTime } from './exchangeTime'
import { getSentHeaders, type HeaderRecord } from './headers'

/** The message of every request that got no reply; platforms word it differently. */
export const NETWORK_REQUEST_FAILED = 'Network request failed'

const PASSED_ON = [
  'cache',
  'credentials',
  'integrity',
  'keepalive',
  'mode',
  'redirect',
  'referrer',
  'referrerPolicy',
  'signal',
  'timeout',
  'window',
] as const

interface Limit {
  /** Milliseconds for this request alone, and not for the one that fetches its token. */
  timeout?: number
}

/** What a request may tell the HTTP client, in the client's own words. */
export type TransportOptions = Pick<RequestInit & Limit, (typeof PASSED_ON)[number]>

export interface FetchOptions extends TransportOptions {
  method: string
  headers: HeaderRecord
  body?: unknown
}

/** Each option from the request when it gives one, else from the defaults. */
export const getTransportOptions = (
  options: TransportOptions,
  defaults: TransportOptions = {},
): TransportOptions => {
  const given = PASSED_ON.map(name => [name, options[name] ?? defaults[name]] as const)
  return Object.fromEntries(given.filter(([, value]) => value !== undefined))
}

type Signal = AbortSignal | null | undefined

/** Platforms word a lost connection differently. An abort keeps the reason that its caller gave. */
const failBy =
  (signal: Signal) =>
  (error: unknown): never => {
    if (signal?.aborted) throw signal.reason ?? error
    throw new Error(NETWORK_REQUEST_FAILED, { cause: error })
  }

/** Whoever waits longer learns no more: a hung answer must not lock what waits for it. */
export const LONGEST_ANSWER_IN_MS = 60_000

/** Aborts with the caller's signal, and when the answer has not arrived whole in time. */
const limitTime = (signal: Signal, timeout: number): AbortSignal => {
  const controller = new AbortController()
  const follow = () => controller.abort(signal?.reason)
  if (signal?.aborted) follow()
  else signal?.addEventListener('abort', follow, { once: true })
  setTimeout(() => {
    signal?.removeEventListener('abort', follow)
    controller.abort(new Error(NETWORK_REQUEST_FAILED))
  }, timeout)
  return controller.signal
}

/** The signals of changes that have gone out. */
export const sentChanges = new WeakSet<AbortSignal>()

/** Fails when the whole answer isn't there in time, at most a minute. A change is then neither made for sure, nor sent again. */
export const sendRequest = async (
  url: string,
  { headers, body, timeout = LONGEST_ANSWER_IN_MS, ...options }: FetchOptions,
): Promise<Response> => {
  if (options.signal && options.method !== 'GET') sentChanges.add(options.signal)
  const response = await fetch(url, {
    ...options,
    signal: limitTime(options.signal, timeout),
    credentials: options.credentials ?? 'include',
    headers: getSentHeaders(headers),
    body: body as BodyInit | undefined,
  }).catch(failBy(options.signal))
  learnExchangeTime(options.method, response)
  return response
}

/** Some phones take a success for whole whose connection was lost half-way: JSON that ends too early, or hasn't begun. */
const isCutOff = ({ ok, headers }: Response, text: string) =>
  ok &&
  (/^\s*[[{]/.test(text) ||
    (text === '' && Number(headers.get('content-length')) > 0 && !headers.get('content-encoding')))

/** Nothing when the body is empty or no JSON; a connection lost half-way through it is a failure. */
export const commonParseResponseData = async (response: Response, signal?: Signal): Promise<unknown> => {
  const text = await response.text().catch(failBy(signal))
  try {
    return JSON.parse(text)
  } catch {
    if (isCutOff(response, text)) throw new Error(NETWORK_REQUEST_FAILED)
    return undefined
  }
}

export interface ProgressListeners {
  onProgress?: (event: ProgressEvent) => void
  onUploadProgress?: (event: ProgressEvent) => void
}

const readHeaders = (lines: string) => {
  const headers = new Headers()
  for (const line of lines.trim().split(/[\r\n]+/)) {
    const colon = line.indexOf(':')
    if (colon > 0) headers.append(line.slice(0, colon), line.slice(colon + 1).trim())
  }
  return headers
}

/** As `sendRequest`, with progress, which `fetch` doesn't tell. */
export const sendRequestWithProgress = (
  url: string,
  { method, headers, body, signal, credentials }: FetchOptions,
  { onProgress, onUploadProgress }: ProgressListeners,
) =>
  new Promise<Response>((resolve, reject) => {
    if (signal?.aborted) return reject(signal.reason ?? new Error('Aborted'))
    const request = new XMLHttpRequest()
    request.open(method, url)
    request.withCredentials = credentials !== 'omit'
    for (const [name, value] of Object.entries(getSentHeaders(headers))) request.setRequestHeader(name, value)
    if (onProgress) request.onprogress = onProgress
    if (onUploadProgress) request.upload.onprogress = onUploadProgress
    request.onerror = request.ontimeout = () => reject(new Error(NETWORK_REQUEST_FAILED))
    request.onabort = () => reject(signal?.reason ?? new Error('Aborted'))
    request.onload = () => {
      const { status, statusText } = request
      const replyHeaders = readHeaders(request.getAllResponseHeaders())
      resolve(new Response(request.responseText || null, { status, statusText, headers: replyHeaders }))
    }
    signal?.addEventListener('abort', () => request.abort())
    request.send(body as XMLHttpRequestBodyInit | undefined)
  })
