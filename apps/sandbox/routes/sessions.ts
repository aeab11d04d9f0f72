import { timingSafeEqual } from 'node:crypto'
import type { Account } from '../accounts/demoAccounts'
import type { Session } from '../accounts/createSessions'
import { SESSION_COOKIE } from '../http/cookies'
import { invalidArgument, invalidCsrf, refusal } from '../http/Refusal'
import { readText } from '../http/read'
import { anyone, guarded, signedIn, type Call } from '../http/route'

const SLID_SECONDS = 30 * 60

function checkWork({ exchange, request }: Call): void {
  const solution = request.headers['x-pow']
  if (typeof solution !== 'string' || !exchange.proofOfWork.accepts(solution)) throw invalidArgument('x-pow')
}

const isSame = (one: string, other: string) =>
  Buffer.byteLength(one) === Buffer.byteLength(other) && timingSafeEqual(Buffer.from(one), Buffer.from(other))

/** Finds the account of a user name or an e-mail address with its password. */
function checkPassword({ exchange, body }: Call): Account {
  const name = readText(body, 'username').toLowerCase()
  const password = readText(body, 'password')
  const account = exchange.accounts.find(it => it.username === name || it.email === name)
  if (!account || !isSame(account.password, password)) throw refusal(401, 'Auth:Login failed')
  return account
}

/** The second factors among which the user may choose at sign-in. */
const secondFactorsOf = (account: Account) => ({
  type: 'google_auth_totp',
  main: {
    options: [
      {
        id: `${account.id}-totp`,
        type: 'google_auth_totp',
        description: 'Authenticator app',
        primary: true,
        data: { otp_len: 6 },
      },
    ],
  },
})

function welcome({ reply }: Call, { id, csrfAuth, account, expires, created }: Session): void {
  reply.header('X-Internal-Auth', csrfAuth).header('X-FDT-ID', `fdt-${account.id}`)
  reply.setCookie(SESSION_COOKIE, id, {
    path: '/',
    httpOnly: true,
    sameSite: 'lax',
    maxAge: Math.floor((expires - created) / 1000),
  })
}

export const sessionRoutes = [
  anyone.get('/session', ({ exchange }) => ({ challenge2: exchange.proofOfWork.issue() })),

  anyone.get('/pow', ({ exchange }) => exchange.proofOfWork.issue()),

  anyone.post('/account/settings/tfa', call => {
    checkWork(call)
    const account = checkPassword(call)
    return account.code ? secondFactorsOf(account) : { type: 'none' }
  }),

  anyone.post('/session', call => {
    checkWork(call)
    const account = checkPassword(call)
    if (account.code && call.body.tfa !== account.code) throw refusal(401, 'Auth:Login failed')
    const session = call.exchange.sessions.open(account, String(call.body.device_name ?? ''))
    welcome(call, session)
    return { username: account.username }
  }),

  signedIn.delete('/session', call => {
    checkWork(call)
    call.exchange.sessions.end(call.session)
    call.reply.clearCookie(SESSION_COOKIE, { path: '/' })
  }),

  signedIn.delete('/sessions', ({ exchange, account, reply }) => {
    exchange.sessions.endAll(account)
    reply.clearCookie(SESSION_COOKIE, { path: '/' })
  }),

  guarded('sessionextend').post('/session/activity', ({ exchange, session }) =>
    exchange.sessions.extend(session),
  ),

  signedIn.get('/session/expiration', ({ session, reply }) => {
    reply.header('X-Internal-Auth', session.csrfAuth)
    return { expires: Math.floor(session.expires / 1000) }
  }),

  signedIn.get('/csrf/{context}', ({ exchange, session, params, request }) => {
    if (request.headers['csrf-auth'] !== session.csrfAuth) throw invalidCsrf()
    return { csrf_token: exchange.sessions.csrfToken(session, params.context.toLowerCase()) }
  }),

  signedIn.get('/session/trade-websocket', ({ exchange, session }) =>
    exchange.sessions.issueToken(session, 'private'),
  ),

  anyone.get('/slid', ({ exchange }) => {
    const expires = Math.floor(exchange.seconds()) + SLID_SECONDS
    return { slid: `slid-${expires.toString(36)}`, expires }
  }),
]
