/*
 * Gives signed-in users a token for the support chat and keeps the support requests they send, in
 * one list per account.
 */
import { getZendeskJwt, openZendeskRequest } from '@veltra/api/operations/zendesk'
import { perAccount } from '../accounts/perAccount'
import { readText } from '../http/read'
import { signedIn } from '../http/route'
import { createChatToken } from '../support/chatTokens'

const ticketsOf = perAccount((): object[] => [])

export const supportRoutes = [
  signedIn(getZendeskJwt, ({ account, exchange }) => ({ jwt: createChatToken(account, exchange.seconds()) })),

  signedIn(openZendeskRequest, ({ account, body }) => {
    const ticket = { ...body, subject: readText(body, 'subject'), body: readText(body, 'body') }
    // `push` returns the new length, so an account's first request gets id 1, the next one 2.
    return { id: ticketsOf(account).push(ticket) }
  }),
]
