import { WebSocket } from 'ws'

/** The cookies that a phone's HTTP stack keeps and sends along by itself. */
export const cookies = new Map<string, string>()
const writeCookies = () => [...cookies].map(([name, value]) => `${name}=${value}`).join('; ')

const keepCookie = (line: string) => {
  const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? []
  if (/max-age=0|expires=thu, 01 jan 1970/i.test(line)) cookies.delete(name)
  else cookies.set(name, value)
}

const send = globalThis.fetch

const phoneFetch = async (url: string, options?: RequestInit) => {
  const headers = new Headers(options?.headers)
  const isKnown = options?.credentials !== 'omit'
  if (isKnown) headers.set('cookie', writeCookies())
  const response = await send(url, { ...options, headers })
  if (isKnown) response.headers.getSetCookie().forEach(keepCookie)
  // Node's own objects and lists can do more than those of a phone.
  return Object.assign(response, { json: async () => JSON.parse(await response.text()) as unknown })
}

class PhoneSocket extends WebSocket {
  constructor(url: string, protocols: string[] = [], { headers = {} } = {}) {
    super(url, protocols, { headers: { ...headers, cookie: writeCookies() } })
  }
}

Object.assign(globalThis, { fetch: phoneFetch, WebSocket: PhoneSocket })
