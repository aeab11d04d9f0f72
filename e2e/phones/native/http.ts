import { WebSocket } from 'ws'
import { SharedObject } from './expoGlobal'

/** The cookies that a phone's HTTP stack keeps and sends along by itself. */
export const cookies = new Map<string, string>()
const writeCookies = () => [...cookies].map(([name, value]) => `${name}=${value}`).join('; ')

const keepCookie = (line: string) => {
  const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? []
  if (/max-age=0|expires=thu, 01 jan 1970/i.test(line)) cookies.delete(name)
  else cookies.set(name, value)
}

// Expo puts its own in its place, which asks the phone.
const sendFromHere = globalThis.fetch

export const send = async (url: string, options: RequestInit) => {
  const headers = new Headers(options.headers)
  const isKnown = options.credentials !== 'omit'
  if (isKnown) headers.set('cookie', writeCookies())
  const response = await sendFromHere(url, { ...options, headers })
  if (isKnown) response.headers.getSetCookie().forEach(keepCookie)
  return response
}

const NO_ANSWER = new Response()

/** Expo's `fetch` makes its response of this one. */
class PhoneResponse extends SharedObject {
  answer = NO_ANSWER
  get _rawHeaders() {
    return [...this.answer.headers]
  }
  get status() {
    return this.answer.status
  }
  get statusText() {
    return this.answer.statusText
  }
  get url() {
    return this.answer.url
  }
  get redirected() {
    return this.answer.redirected
  }
  text() {
    return this.answer.text()
  }
  arrayBuffer() {
    return this.answer.arrayBuffer()
  }
  async startStreaming() {
    return new Uint8Array(await this.arrayBuffer())
  }
}

class PhoneRequest extends SharedObject {
  private readonly controller = new AbortController()
  constructor(private readonly response: PhoneResponse) {
    super()
  }
  async start(url: string, options: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
    this.response.answer = await send(url, { ...options, body, signal: this.controller.signal })
  }
  cancel() {
    this.controller.abort()
  }
}

export const ExpoFetchModule = { NativeRequest: PhoneRequest, NativeResponse: PhoneResponse }

class PhoneSocket extends WebSocket {
  constructor(url: string, protocols: string[] = [], { headers = {} } = {}) {
    super(url, protocols, { headers: { ...headers, cookie: writeCookies() } })
  }
}

Object.assign(globalThis, { WebSocket: PhoneSocket })
