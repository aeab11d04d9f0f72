/*
 * Plays the server's side of a feed in memory, so that tests need no network. The app gets its
 * sockets from createSocket, and the test then opens, feeds or drops them by hand, through latest
 * or the list of sockets. A socket stays unopened until accept() runs, and what the app sends is
 * kept in order as parsed objects.
 */
import type { Headers, Socket } from '../openConnection'

const OPEN = 1
const CLOSED = 3

class FakeSocket implements Socket {
  readyState: Socket['readyState'] = 0
  readonly sent: Record<string, unknown>[] = []
  onopen: Socket['onopen'] = null
  onmessage: Socket['onmessage'] = null
  onclose: Socket['onclose'] = null
  onerror: Socket['onerror'] = null

  constructor(
    readonly url: string,
    readonly headers: Headers,
  ) {}

  send(text: string) {
    this.sent.push(JSON.parse(text))
  }

  /**
   * Changes the state alone: no close event follows, unlike in drop().
   */
  close() {
    this.readyState = CLOSED
  }

  accept() {
    this.readyState = OPEN
    this.emit('onopen', {})
    return this
  }

  /** Delivers a frame; a text goes out as it is. */
  say(message: unknown) {
    this.emit('onmessage', { data: typeof message === 'string' ? message : JSON.stringify(message) })
  }

  drop() {
    this.readyState = CLOSED
    // 1006 is the WebSocket standard's code for a connection that ended without a closing
    // handshake.
    this.emit('onclose', { code: 1006 })
  }

  private emit(handler: 'onopen' | 'onmessage' | 'onclose', event: object) {
    this[handler]?.call(this as unknown as WebSocket, event as never)
  }
}

/** The other end of a feed, played by a test: every socket that the app opens, in order. */
export const createFakeServer = () => {
  const sockets: FakeSocket[] = []
  return {
    sockets,
    get latest() {
      const socket = sockets.at(-1)
      if (!socket) throw new Error('No socket has been opened')
      return socket
    },
    createSocket: (url: string, headers: Headers) => {
      const socket = new FakeSocket(url, headers)
      sockets.push(socket)
      return socket
    },
  }
}
