import { Observable, Subject, type SchedulerLike } from 'rxjs'
import { dropEmpty } from '@veltra/api/readLists'

/**
 * A received frame, parsed: a record, or a list in the feeds that send lists. A member may be null, as an empty list is in
 * some feeds; within the members nothing is.
 */
export type FeedMessage = Readonly<Record<string, unknown>>

export type Headers = Readonly<Record<string, string>>

/** The messages of one connection. The stream ends when the connection does. */
export interface Connection extends Observable<FeedMessage> {
  readonly closed: boolean
  send(message: object): void
}

/** What is needed of a platform's socket. */
export type Socket = Pick<
  WebSocket,
  'readyState' | 'send' | 'close' | 'onopen' | 'onmessage' | 'onclose' | 'onerror'
>

export interface ConnectionOptions {
  url: string
  headers: Headers
  /** How long the feed may take to open, to answer, and to send its next heartbeat if it sends any. */
  timeoutMs: number
  /** How long it may have no news of what was asked for. */
  quietMs: number
  scheduler: SchedulerLike
  createSocket: (url: string, headers: Headers) => Socket
  onUnreadableFrame: (error: Error) => void
}

// Phones take the headers of the handshake as a third argument; browsers have none and ignore it.
type SocketConstructor = new (url: string, protocols: undefined, options: { headers: Headers }) => Socket

export const createPlatformSocket = (url: string, headers: Headers) =>
  new (WebSocket as unknown as SocketConstructor)(url, undefined, { headers })

const CONNECTING = 0

const isHeartbeat = ({ channel, event, feed }: FeedMessage) => [channel, event, feed].includes('heartbeat')

const parse = (data: unknown): FeedMessage | undefined => {
  try {
    const message: unknown = JSON.parse(data as string)
    if (typeof message !== 'object' || message === null) return undefined
    // Hardly any frame has a null, and to search its text is much faster than to go through its members.
    if (String(data).includes('null')) for (const member of Object.values(message)) dropEmpty(member)
    return message as FeedMessage
  } catch {
    return undefined
  }
}

/** Opens a connection and emits it; fails when it can't be opened, is lost, or can no longer be relied on. */
export const openConnection = ({
  url,
  headers,
  timeoutMs,
  quietMs,
  scheduler,
  createSocket,
  onUnreadableFrame,
}: ConnectionOptions) =>
  new Observable<Connection>(subscriber => {
    const socket = createSocket(url, headers)
    const messages = new Subject<FeedMessage>()
    let lastHeard = scheduler.now()
    let patienceMs = timeoutMs
    let sendsHeartbeats = false
    let hasMissedFrame = false

    const connection = Object.assign(messages.asObservable(), {
      closed: false,
      send(message: object) {
        if (patienceMs > timeoutMs) lastHeard = scheduler.now()
        patienceMs = timeoutMs
        socket.send(JSON.stringify(message))
      },
    })

    const lose = (reason: string) => {
      const error = new Error(`Websocket connection lost: ${reason}`)
      connection.closed = true
      messages.error(error)
      subscriber.error(error)
    }

    socket.onopen = () => {
      lastHeard = scheduler.now()
      patienceMs = Infinity
      subscriber.next(connection)
    }
    socket.onmessage = ({ data }) => {
      lastHeard = scheduler.now()
      const message = parse(data)
      sendsHeartbeats ||= !!message && isHeartbeat(message)
      if (sendsHeartbeats) patienceMs = timeoutMs
      else if (patienceMs < Infinity) patienceMs = quietMs
      if (message) return messages.next(message)
      hasMissedFrame = true
      onUnreadableFrame(new Error('JSON Parse error: unreadable websocket frame'))
    }
    // An error is always followed by the close event.
    socket.onerror = () => {}
    socket.onclose = ({ code }) => lose(`closed with ${code}`)

    // One look per period is cheaper than a timer per frame.
    subscriber.add(
      scheduler.schedule(function look() {
        const silence = scheduler.now() - lastHeard
        if (silence >= patienceMs) lose('silent')
        // Only the snapshots of a new connection make up for a missed change.
        else if (hasMissedFrame) lose('unreadable')
        else this.schedule(undefined, Math.min(timeoutMs, patienceMs - silence))
      }, timeoutMs),
    )

    return () => {
      connection.closed = true
      messages.complete()
      socket.onmessage = socket.onclose = null
      // Browsers complain about a socket that is closed while it opens.
      if (socket.readyState === CONNECTING) socket.onopen = () => socket.close()
      else socket.close()
    }
  })
