import { createServer, type IncomingHttpHeaders } from 'node:http'
import type { AddressInfo } from 'node:net'
import { segmentation } from '../segmentation'
import { setVwebRequestConfig, type VwebRequestConfig } from '../runtime/requestConfig'

export interface ReceivedRequest {
  /** Method and address below the API's base path: "GET /orders/open?limit=1". */
  target: string
  headers: IncomingHttpHeaders
  body: string
}

interface Reply {
  status?: number
  headers?: Record<string, string>
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown
  /** Ends the connection without a reply. */
  isLost?: boolean
}

/** A server that answers by a table, "OK" where the table has no entry, and keeps what it received. */
export const startServer = async () => {
  const received: ReceivedRequest[] = []
  const replies: Record<string, Reply> = {}

  const server = createServer(async (request, response) => {
    const chunks: Buffer[] = []
    for await (const chunk of request) chunks.push(chunk as Buffer)
    const cors = {
      'access-control-allow-origin': request.headers.origin ?? '*',
      'access-control-allow-credentials': 'true',
      'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '',
      'access-control-allow-methods': 'POST',
    }
    if (request.method === 'OPTIONS') return void response.writeHead(204, cors).end()
    const target = `${request.method} ${request.url?.replace('/api/internal', '')}`
    received.push({ target, headers: request.headers, body: Buffer.concat(chunks).toString() })
    const { status = 200, headers, body = { result: 'OK' }, isLost } = replies[target] ?? {}
    if (isLost) return void request.socket.destroy()
    response.writeHead(status, { ...cors, ...headers })
    response.end(typeof body === 'string' ? body : JSON.stringify(body))
  })
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  const domain = `http://127.0.0.1:${(server.address() as AddressInfo).port}`

  return {
    received,
    replies,
    targets: () => received.map(({ target }) => target),
    /** Forgets everything, and points the operations here. */
    reset: (config: Partial<VwebRequestConfig> = {}) => {
      received.length = 0
      for (const target of Object.keys(replies)) delete replies[target]
      setVwebRequestConfig({ config: { domain, segmentation, ...config } })
    },
    close: () => new Promise(resolve => server.close(resolve)),
  }
}
