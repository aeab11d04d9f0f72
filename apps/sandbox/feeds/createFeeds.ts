import type { Server } from 'node:http'
import { WebSocketServer, type WebSocket } from 'ws'
import type { Exchange } from '../createExchange'
import type { Feed, Session } from './feed'
import { frontendFeed } from './frontend'

const FEEDS: Record<string, Feed> = {
  '/ws/v2/frontend': frontendFeed,
}

const BEAT_MS = 100

/** Serves the feeds on the sockets of an HTTP server, told apart by their path. */
export function serveFeeds(http: Server, exchange: Exchange) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 })
  const sessions = new Map<WebSocket, Session>()

  http.on('upgrade', (request, socket, head) => {
    const feed = FEEDS[new URL(request.url ?? '/', 'http://localhost').pathname]
    if (!feed) return socket.end('HTTP/1.1 404 Not Found\r\n\r\n')
    sockets.handleUpgrade(request, socket, head, client => {
      const send = (message: object) => client.send(JSON.stringify(message))
      const session = feed({ send }, exchange)
      sessions.set(client, session)
      client.on('message', data => {
        const message = parse(String(data))
        if (message) session.receive(message)
        else send({ error: 'Malformed request' })
      })
      client.on('close', () => sessions.delete(client))
      client.on('error', () => client.terminate())
    })
  })

  const timer = setInterval(() => {
    for (const session of sessions.values()) session.beat()
  }, BEAT_MS)

  return {
    close() {
      clearInterval(timer)
      for (const client of sessions.keys()) client.terminate()
      sockets.close()
    },
  }
}

function parse(text: string): Record<string, unknown> | undefined {
  try {
    const message: unknown = JSON.parse(text)
    return typeof message === 'object' && message !== null ? (message as Record<string, unknown>) : undefined
  } catch {
    return undefined
  }
}
