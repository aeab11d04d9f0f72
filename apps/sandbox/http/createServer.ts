import cookie from '@fastify/cookie'
import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify'
import type { Exchange } from '../createExchange'
import { ROUTES } from '../routes'
import { Refusal, refusal } from './Refusal'
import type { Query } from './route'

const API = '/api/internal'

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Lets a development server on another port of this machine use the API with cookies. */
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

function sendError(error: unknown, reply: FastifyReply) {
  if (error instanceof Refusal) {
    return reply.code(error.status).send(error.errors.length > 0 ? { errors: error.errors } : undefined)
  }
  const status = isRecord(error) && typeof error.statusCode === 'number' ? error.statusCode : 500
  if (status === 500) console.error(error)
  const name = status === 500 ? 'General:Internal error' : 'General:Bad request'
  return reply.code(status).send({ errors: refusal(status, name).errors })
}

export async function createServer(exchange: Exchange): Promise<FastifyInstance> {
  const server = Fastify({ forceCloseConnections: true })
  await server.register(cookie)
  server.addHook('onRequest', async (request, reply) => {
    allowOtherPorts(request, reply)
    if (request.method === 'OPTIONS') return reply.code(204).send()
  })
  server.setErrorHandler((error, _request, reply) => sendError(error, reply))
  server.setNotFoundHandler((_request, reply) => sendError(refusal(404, 'General:Unknown method'), reply))

  for (const { method, path, answer } of ROUTES) {
    server.route({
      method,
      url: API + path.replaceAll('{', ':').replaceAll('}', ''),
      handler: async (request, reply) => {
        const result = await answer({
          params: request.params as Record<string, string>,
          query: request.query as Query,
          body: isRecord(request.body) ? request.body : {},
          exchange,
          request,
          reply,
        })
        return reply.send({ result: result ?? true, errors: [] })
      },
    })
  }
  return server
}
