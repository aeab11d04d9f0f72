/*
 * Keeps the answers to requests that carry an id, per account, and replays them. The first hook
 * stores a promise before the route runs, and the second fulfils it with the status and payload
 * that are sent. A repeat that comes while the first is still at work therefore waits instead of
 * running the route again.
 */
import { REQUEST_ID_HEADER } from '@veltra/api/headers'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import type { Account } from '../accounts/demoAccounts'
import { perAccount } from '../accounts/perAccount'

type Answer = { status: number; payload: unknown }

/**
 * Carries out what a user asks for once, however often it arrives: a request whose id is known gets the first one's
 * answer.
 */
export function answerOnce(
  server: FastifyInstance,
  findAccount: (request: FastifyRequest) => Account | undefined,
): void {
  const answersOf = perAccount(() => new Map<string, Promise<Answer>>())
  const waiting = new WeakMap<FastifyRequest, (answer: Answer) => void>()

  server.addHook('preHandler', async (request, reply) => {
    const id = request.headers[REQUEST_ID_HEADER.toLowerCase()]
    const account = findAccount(request)
    if (!id || !account) return
    // The same id under another method or URL counts as a different request.
    const key = `${request.method} ${request.url} ${String(id)}`
    const answers = answersOf(account)
    const first = answers.get(key)
    if (!first) {
      answers.set(key, new Promise(resolve => void waiting.set(request, resolve)))
      return
    }
    const { status, payload } = await first
    // Returning the reply after sending it keeps Fastify from going on to the route.
    return reply.code(status).type('application/json').send(payload)
  })

  // Repeats are not in `waiting`, so their own sending changes nothing.
  server.addHook('onSend', async (request, { statusCode: status }, payload) =>
    waiting.get(request)?.({ status, payload }),
  )
}
