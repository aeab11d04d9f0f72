import type { Server } from 'node:http'
import cookie from '@fastify/cookie'
import { WebSocketServer, type WebSocket } from 'ws'
import type { Exchange } from '../createExchange'
import { createGate } from '../http/ownPages'
import { isRecord } from '../isRecord'
import { pushFeed } from '../notices/pushFeed'
import { parseJson } from '../parseJson'
import { BEATS_PER_SECOND, type Client, type Feed, type Session } from './feed'
import { frontendFeed } from './frontend'
import { futuresFeed, futuresHealthFeed } from './futures'
import { privateFeed } from './private'
import { versionOneFeed } from './versionOne'

/** Every feed by its path, one line each. */
const FEEDS: Record<string, Feed> = {
  '/ws/v1/public': versionOneFeed,
  '/ws/v1/private': versionOneFeed,
  '/ws/v2/private': privateFeed,
  '/ws/v2/frontend': frontendFeed,
  // Where testers' builds look for them.
  '/ws/v1/private/v2': privateFeed,
  '/ws/frontend/v2': frontendFeed,
  '/ws/futures': futuresFeed,
  '/ws/futures/status': futuresHealthFeed,
  '/sandbox/pushes': pushFeed,
}

/** Those that tell users of their own money and orders. */
const OWN_FEEDS: readonly Feed[] = [versionOneFeed, privateFeed, futuresFeed]

const MOST_BYTES = 64 * 1024

/** Serves the feeds on the port of an HTTP server. */
export function serveFeeds(http: Server, exchange: Exchange, isOwn = createGate()) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MOST_BYTES })
  const sessions = new Map<WebSocket, Session>()
  /** Messages that have arrived while the exchange was silent. */
  let unread: (() => void)[] = []

  function serve(socket: WebSocket, feed: Feed, cookies: Client['cookies']) {
    let lastDue = 0
    const send = (message: object) => {
      const text = JSON.stringify(message)
      const pass = () => socket.send(exchange.faults.garbled ? text.slice(0, -1) : text)
      const now = Date.now()
      lastDue = Math.max(lastDue, OWN_FEEDS.includes(feed) ? now + exchange.faults.lag : now)
      if (lastDue > now) setTimeout(pass, lastDue - now)
      else pass()
    }
    const read = (text: string) => {
      const message = parseJson(text)
      if (!isRecord(message)) return send({ error: 'Malformed request' })
      try {
        sessions.get(socket)?.receive(message)
      } catch (error) {
        // One odd message must not end the exchange for everybody.
        console.error(error)
        send({ error: 'Internal error' })
      }
    }
    const open = () => {
      if (socket.readyState === socket.OPEN) sessions.set(socket, feed({ send, cookies }, exchange))
    }
    const whenHeard = (step: () => void) => (exchange.faults.silent ? unread.push(step) : step())

    socket.on('message', data => whenHeard(() => read(String(data))))
    socket.on('close', () => sessions.delete(socket))
    socket.on('error', () => socket.terminate())
    whenHeard(open)
  }

  http.on('upgrade', (request, socket, head) => {
    const feed = FEEDS[request.url?.split('?')[0] ?? '']
    socket.on('error', () => socket.destroy())
    if (!isOwn(request.headers)) return socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n')
    if (!feed) return socket.end('HTTP/1.1 404 Not Found\r\nConnection: close\r\n\r\n')
    if (exchange.faults.refuseSockets) {
      return socket.end('HTTP/1.1 503 Service Unavailable\r\nConnection: close\r\n\r\n')
    }
    const cookies = cookie.parse(request.headers.cookie ?? '')
    sockets.handleUpgrade(request, socket, head, opened => serve(opened, feed, cookies))
  })

  const timer = setInterval(() => {
    exchange.advance()
    if (exchange.faults.silent) return
    const steps = unread
    unread = []
    for (const step of steps) step()
    for (const session of sessions.values()) session.beat()
  }, 1000 / BEATS_PER_SECOND)

  const drop = () => {
    for (const socket of sockets.clients) socket.terminate()
  }

  return {
    /** Cuts every socket without a word. */
    drop,
    close() {
      clearInterval(timer)
      drop()
      sockets.close()
    },
  }
}
