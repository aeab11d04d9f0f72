/*
 * Lets a user read the support chat, write to it and mark it as read, all at one address. Each
 * request is tied to an account by its bearer token, and each one that succeeds is answered with
 * the conversation as it stands.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { perAccount } from '../accounts/perAccount'
import { namesOf } from '../accounts/profile'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { readChatToken } from './chatTokens'
import { createChat } from './createChat'

/** Stands in for the server of the support desk's chat, which knows users by the exchange's tokens alone. */
export function serveChat(server: FastifyInstance, { accounts, now, seconds }: Exchange) {
  const chatOf = perAccount(account => createChat(namesOf(account).firstName, now()))

  const findChat = ({ headers }: FastifyRequest) => {
    const id = readChatToken(headers.authorization?.replace(/^Bearer /, '') ?? '', seconds())
    const account = accounts.find(it => it.id === id)
    // A token that can't be used gives no id, hence no account, and the handler answers 401.
    return account && chatOf(account)
  }

  server.route({
    url: '/chat',
    method: ['GET', 'POST', 'PUT'],
    handler: (request, reply) => {
      const chat = findChat(request)
      if (!chat) return reply.code(401).send({ error: 'The token is not from this exchange, or too old.' })
      if (request.method === 'POST') {
        // A body that is no record, or a text of nothing but spaces, ends up empty and is refused.
        const text = isRecord(request.body) ? String(request.body.text ?? '').trim() : ''
        if (!text) return reply.code(400).send({ error: 'There is no text.' })
        chat.send(text, now())
      }
      if (request.method === 'PUT') chat.markRead(now())
      // Read after the change, so a POST already gets its own message back, while the desk's
      // answer is only announced by `nextIn`.
      return chat.read(now())
    },
  })
}
