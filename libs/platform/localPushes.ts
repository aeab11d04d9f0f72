import { buildEnvironment } from './buildEnvironment'
import { openSyncStore } from './storage'
import { createUniqueId } from './uniqueId'

export interface PushMessage {
  /** Tells copies of one message apart from others. */
  readonly id: string
  readonly title?: string
  readonly body?: string
  /** What the app is to do with it. */
  readonly data: Readonly<Record<string, unknown>>
}

const TOKEN_KEY = 'token'
const RETRY_AFTER_MS = 5000

type Options = {
  address?: string
  store?: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>
  open?: (url: string) => WebSocket
}

/**
 * Stands in for the service that carries pushes to devices: the sandbox exchange hands them out by itself, to whoever
 * holds the token.
 */
const createLocalPushes = ({
  address = buildEnvironment.SANDBOX_URL,
  store = openSyncStore('pushes'),
  open = url => new WebSocket(url),
}: Options = {}) => ({
  isThere: !!address,

  /** The same as long as it isn't deleted, in all tabs of a browser. */
  getToken() {
    if (!address) return undefined
    const token = store.getItem(TOKEN_KEY) ?? createUniqueId()
    store.setItem(TOKEN_KEY, token)
    return token
  },

  deleteToken: () => store.removeItem(TOKEN_KEY),

  /** Returns what ends the listening. */
  listen(onMessage: (message: PushMessage) => void) {
    let socket: WebSocket | undefined
    let timer: ReturnType<typeof setTimeout> | undefined
    const connect = () => {
      // Whoever listens may ask for it only afterwards.
      const token = this.getToken()
      if (!address || !token) return
      const opened = open(`${address.replace(/^http/, 'ws')}/sandbox/pushes`)
      socket = opened
      opened.onopen = () => opened.send(JSON.stringify({ token }))
      opened.onmessage = ({ data }) => onMessage(JSON.parse(String(data)) as PushMessage)
      opened.onclose = () => {
        timer = setTimeout(connect, RETRY_AFTER_MS)
      }
    }
    connect()
    return () => {
      if (socket) socket.onclose = null
      socket?.close()
      clearTimeout(timer)
    }
  },
})

export const localPushes = createLocalPushes()
