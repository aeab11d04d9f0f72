import { SESSION_COOKIE } from '../http/cookies'
import { invalidArgument, invalidCsrf } from '../http/Refusal'
import { anyone, guarded, signedIn } from '../http/route'
import { checkPassword, checkSignInFactor, checkWork, signIn, signInFactors } from './signIn'

const SLID_SECONDS = 30 * 60

const toSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000)

export const sessionRoutes = [
  anyone.get('/session', ({ exchange }) => ({ challenge2: exchange.proofOfWork.issue() })),

  anyone.get('/pow', ({ exchange }) => exchange.proofOfWork.issue()),

  anyone.post('/account/settings/tfa', call => {
    checkWork(call)
    return signInFactors(checkPassword(call))
  }),

  anyone.post('/session', call => {
    checkWork(call)
    const account = checkPassword(call)
    checkSignInFactor(account, call.body)
    return signIn(call, account)
  }),

  signedIn.delete('/session', call => {
    checkWork(call)
    call.exchange.sessions.end(call.session)
    call.reply.clearCookie(SESSION_COOKIE, { path: '/' })
  }),

  signedIn.get('/sessions', ({ exchange, account, session }) =>
    exchange.sessions.of(account).map(it => ({
      id: it.publicId,
      name: it.device.name,
      ip_address: it.device.ip_address,
      created_time: toSeconds(it.created),
      expires: toSeconds(it.expires),
      current: it === session,
    })),
  ),

  signedIn.delete('/sessions', ({ exchange, account, session, reply, query }) => {
    const isKept = query.include_current === 'false'
    for (const it of exchange.sessions.of(account)) {
      if (it !== session || !isKept) exchange.sessions.end(it)
    }
    if (!isKept) reply.clearCookie(SESSION_COOKIE, { path: '/' })
  }),

  signedIn.delete('/sessions/{id}', ({ exchange, account, params }) => {
    const session = exchange.sessions.of(account).find(it => it.publicId === params.id)
    if (!session) throw invalidArgument('id', params.id)
    exchange.sessions.end(session)
  }),

  guarded('sessionextend').post('/session/activity', ({ exchange, session }) =>
    exchange.sessions.extend(session),
  ),

  signedIn.get('/session/expiration', ({ session, reply }) => {
    reply.header('X-Internal-Auth', session.csrfAuth)
    return { expires: toSeconds(session.expires) }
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
