import cookie from '@fastify/cookie'
import cors from '@fastify/cors'
import multipart from '@fastify/multipart'
import Fastify from 'fastify'
import { serveApi } from './api'
import { API_PATH } from './faultHooks'
import { serveFuturesApi } from './futuresApi'
import { createLateReads } from './lateReads'
import { createGate, type Gate } from './ownPages'
import { serveSandboxRoutes, type SandboxRoutesOptions } from './sandboxRoutes'
import { serveSite } from './siteRoutes'
import { serveStatusPage } from './statusPage'
import { serveWebApp } from './webApp'

/** Enough for the photo of a document. */
const MOST_BYTES = 20 * 1024 * 1024

type ServerOptions = SandboxRoutesOptions & { isOwn?: Gate; webRoot?: string }

/** An app on another origin may send these alone. */
const ALLOWED_HEADERS = [
  'Authorization',
  'Content-Type',
  'Csrf-Auth',
  'x-csrf-token',
  'x-pow',
  'X-VOrigin',
  'X-Veltra-Asset-Name',
]

const FOREIGN = { errorClass: 'General', type: 'Permission denied', msg: 'Only for apps of this machine' }

export async function createServer({ isOwn = createGate(), webRoot, ...options }: ServerOptions) {
  const server = Fastify({
    forceCloseConnections: true,
    bodyLimit: MOST_BYTES,
    routerOptions: { ignoreTrailingSlash: true },
  })
  // When a connection breaks that a browser has kept open, it sends the request again by itself, orders too.
  server.server.maxRequestsPerSocket = 1
  server.addHook('onRequest', async ({ headers }, reply) => {
    if (!isOwn(headers)) return reply.code(403).send({ errors: [FOREIGN] })
  })
  // Only a browser's road to the exchange is long enough to gain from it.
  if (webRoot) await server.register((await import('@fastify/compress')).default)
  await server.register(cors, {
    // Such as a development server on another port. No others come this far.
    origin: true,
    credentials: true,
    methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
    allowedHeaders: ALLOWED_HEADERS,
    exposedHeaders: ['X-Internal-Auth', 'X-FDT-ID'],
    maxAge: 600,
  })
  await server.register(multipart, {
    attachFieldsToBody: 'keyValues',
    // Nobody looks into the files; their names are enough.
    async onFile(part) {
      for await (const _ of part.file);
      Object.assign(part, { value: part.filename })
    },
  })
  // Clients name the type of a body also when they send none.
  const parseJson = server.getDefaultJsonParser('error', 'error')
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) =>
    body === '' ? done(null) : parseJson(request, String(body), done),
  )
  await server.register(cookie)
  const lateReads = createLateReads(server, options.exchange)
  await server.register(serveApi, { prefix: API_PATH, exchange: options.exchange, lateReads })
  await server.register(serveFuturesApi, { exchange: options.exchange, lateReads })
  await server.register(serveSandboxRoutes, { prefix: '/sandbox', ...options })
  await server.register(serveStatusPage, { exchange: options.exchange })
  await server.register(serveSite)
  if (webRoot) await server.register(serveWebApp, { root: webRoot })
  return server
}
