import cookie from '@fastify/cookie'
import Fastify, { type FastifyReply, type FastifyRequest } from 'fastify'
import { API_PATH, serveApi } from './api'
import { serveFuturesApi } from './futuresApi'
import { serveSandboxRoutes, type SandboxRoutesOptions } from './sandboxRoutes'
import { serveSite } from './siteRoutes'
import { serveWebApp } from './webApp'

/** Enough for the photo of a document. */
const MOST_BYTES = 20 * 1024 * 1024

type ServerOptions = SandboxRoutesOptions & { webRoot?: string }

/** Lets a development server on another port of this machine use the exchange with cookies. */
function allowOtherPorts(request: FastifyRequest, reply: FastifyReply): void {
  const { origin } = request.headers
  if (!origin || !/^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin)) return
  reply.headers({
    'access-control-allow-origin': origin,
    'access-control-allow-credentials': 'true',
    'access-control-expose-headers': 'X-Internal-Auth, X-FDT-ID',
    vary: 'Origin',
  })
  if (request.method !== 'OPTIONS') return
  reply.headers({
    'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '',
    'access-control-max-age': '600',
  })
}

/** A form's fields; its files are only named. */
async function readForm({ headers }: FastifyRequest, body: string | Buffer) {
  const type = { 'content-type': headers['content-type'] ?? '' }
  const form: unknown = await new Response(Uint8Array.from(Buffer.from(body)), { headers: type }).formData()
  // The types of React Native, which this repository's code shares, know no way to read a form.
  const entries = Array.from(form as Iterable<[name: string, value: string | { name: string }]>)
  return Object.fromEntries(
    entries.map(([name, value]) => [name, typeof value === 'string' ? value : value.name]),
  )
}

export async function createServer({ webRoot, ...options }: ServerOptions) {
  const server = Fastify({ forceCloseConnections: true, bodyLimit: MOST_BYTES })
  server.addHook('onRequest', async (request, reply) => {
    allowOtherPorts(request, reply)
    if (request.method === 'OPTIONS') return reply.code(204).send()
  })
  // Clients name the type of a body also when they send none.
  const parseJson = server.getDefaultJsonParser('error', 'error')
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) =>
    body === '' ? done(null) : parseJson(request, String(body), done),
  )
  server.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, (request, body, done) => {
    readForm(request, body).then(fields => done(null, fields), done)
  })
  await server.register(cookie)
  await server.register(serveApi, { prefix: API_PATH, exchange: options.exchange })
  await server.register(serveFuturesApi, { exchange: options.exchange })
  await server.register(serveSandboxRoutes, { prefix: '/sandbox', ...options })
  await server.register(serveSite)
  if (webRoot) await server.register(serveWebApp, { root: webRoot })
  return server
}
