import { splitTarget } from '@veltra/api/operations/operationsOf'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { Rejection } from '../Rejection'
import * as families from '../routes'
import { SESSION_COOKIE } from './cookies'
import { addFaultHooks, pathOf, type ServiceOptions } from './faultHooks'
import { invalidCsrf, Refusal, refusal } from './Refusal'
import { WithExtras, type Query, type Route, type SignedInCall } from './route'

function sendError(error: unknown, reply: FastifyReply): FastifyReply {
  if (error instanceof Rejection) return sendError(refusal(400, error.reason, { field: error.detail }), reply)
  if (error instanceof Refusal) {
    return reply.code(error.status).send(error.errors.length > 0 ? { errors: error.errors } : undefined)
  }
  const status = isRecord(error) && typeof error.statusCode === 'number' ? error.statusCode : 500
  if (status >= 500) console.error(error)
  return reply
    .code(status)
    .send({ errors: refusal(status, status < 500 ? 'General:Bad request' : 'General:Failed').errors })
}

/** Checks who asks, then lets the route answer. */
async function answer(route: Route, exchange: Exchange, request: FastifyRequest, reply: FastifyReply) {
  const sessionId = request.cookies[SESSION_COOKIE]
  const session = exchange.sessions.find(sessionId)
  if (route.isSignedIn && !session) throw refusal(401, exchange.sessions.whyEnded(sessionId))
  const { csrf } = route.columns
  if (csrf && session) {
    const token = exchange.sessions.csrfToken(session, csrf)
    if (request.headers['x-csrf-token'] !== token) throw invalidCsrf()
  }
  exchange.advance()
  const call = {
    params: request.params as Record<string, string>,
    query: request.query as Query,
    body: isRecord(request.body) ? request.body : {},
    exchange,
    request,
    reply,
    session,
    account: session?.account,
  }
  const answered = await route.answer(call as SignedInCall)
  const { result, extras } = answered instanceof WithExtras ? answered : new WithExtras(answered, {})
  return { result: result || true, errors: [], ...extras }
}

/** The exchange's REST API: an envelope with `result` and `errors` around what the routes answer. */
export async function serveApi(server: FastifyInstance, { exchange, lateReads }: ServiceOptions) {
  server.setErrorHandler((error, _request, reply) => sendError(error, reply))

  server.addHook('onSend', async (request, reply) => {
    reply.header('cache-control', 'no-store')
    if (!lateReads.isOwn(request)) exchange.log.add(request, reply, pathOf(request))
  })
  addFaultHooks(server, { exchange, lateReads })

  for (const route of Object.values(families).flat()) {
    const [method, path] = splitTarget(route.target)
    server.route({
      method,
      url: path.replaceAll('{', ':').replaceAll('}', ''),
      handler: (request, reply) => answer(route, exchange, request, reply),
    })
  }
  server.all('/*', (_request, reply) => sendError(refusal(404, 'General:Unknown method'), reply))
}
