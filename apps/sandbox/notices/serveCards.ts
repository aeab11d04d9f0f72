import type { FastifyInstance } from 'fastify'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'

/** Stands in for the messaging service, which keeps the cards of each user and what became of them. */
export function serveCards(server: FastifyInstance, { cards }: Exchange): void {
  server.get<{ Params: { user: string } }>('/cards/:user', ({ params }) => cards.of(params.user))

  server.post<{ Params: { user: string; id: string } }>('/cards/:user/:id', ({ params, body }, reply) => {
    const { viewed, dismissed } = isRecord(body) ? body : {}
    cards.mark(params.user, params.id, {
      ...(viewed === true && { viewed }),
      ...(dismissed === true && { dismissed }),
    })
    return reply.code(204).send()
  })
}
