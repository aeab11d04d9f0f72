import { getZendeskJwt, openZendeskRequest } from '@veltra/api/operations/zendesk'
import { perAccount } from '../accounts/perAccount'
import { readText } from '../http/read'
import { signedIn } from '../http/route'

const ticketsOf = perAccount((): object[] => [])

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')

export const supportRoutes = [
  signedIn(getZendeskJwt, ({ account }) => ({
    jwt: `${encode({ alg: 'none', typ: 'JWT' })}.${encode({ external_id: account.id, name: account.firstName })}.`,
  })),

  signedIn(openZendeskRequest, ({ account, body }) => {
    const ticket = { ...body, subject: readText(body, 'subject'), body: readText(body, 'body') }
    return { id: ticketsOf(account).push(ticket) }
  }),
]
