/*
 * Signs users in and out, lists, extends and ends their sessions, and issues the tokens tied to a
 * session. Sign-in passes through proof of work, password and second factor in that order, using
 * the checks from signIn.ts, before a session is opened. The exchange's session store holds the
 * state, and the cookie in the browser has to be cleared along with the current session.
 */
import { operationsOf, shape } from '@veltra/api/operations/operationsOf'
import {
  deleteAllSessions,
  deleteSession,
  getSlid,
  getTradeWebSocketsToken,
  initSession,
  listSessions,
  login,
  logout,
  sessionActivity,
  sessionExpiration,
} from '@veltra/api/operations/sessions'
import { getPowChallenge } from '@veltra/api/operations/proofOfWork'
import { getTfaUsernamePassword } from '@veltra/api/operations/secondFactors'
import { SESSION_COOKIE } from '../http/cookies'
import { invalidArgument, invalidCsrf } from '../http/Refusal'
import { anyone, signedIn } from '../http/route'
import { checkPassword, checkSignInFactor, checkWork, signIn, signInFactors } from './signIn'

const SLID_SECONDS = 30 * 60

/**
 * Sessions keep their times in milliseconds, while the answers use whole seconds: 1999 becomes 1.
 */
const toSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000)

const getCsrfToken = operationsOf('sessions')('getCsrfToken', 'GET /csrf/{context}', {
  result: shape<{ csrf_token: string }>,
})

export const sessionRoutes = [
  anyone(initSession, ({ exchange }) => ({ challenge2: exchange.proofOfWork.issue() })),

  anyone(getPowChallenge, ({ exchange }) => exchange.proofOfWork.issue()),

  anyone(getTfaUsernamePassword, call => {
    // Work is checked before the password, so a request without a valid solution learns nothing
    // about the account.
    checkWork(call)
    return signInFactors(checkPassword(call))
  }),

  anyone(login, call => {
    checkWork(call)
    const account = checkPassword(call)
    // Throws on a wrong code, so signIn opens a session only after both password and factor have
    // passed.
    checkSignInFactor(account, call.body)
    return signIn(call, account)
  }),

  signedIn(logout, call => {
    checkWork(call)
    call.exchange.sessions.end(call.session)
    // The path must be the one the cookie was set with, or the browser keeps it.
    call.reply.clearCookie(SESSION_COOKIE, { path: '/' })
  }),

  signedIn(listSessions, ({ exchange, account, session }) =>
    exchange.sessions.of(account).map(it => ({
      id: it.publicId,
      name: it.device.name,
      ip_address: it.device.ip_address,
      created_time: toSeconds(it.created),
      expires: toSeconds(it.expires),
      current: it === session,
    })),
  ),

  signedIn(deleteAllSessions, ({ exchange, account, session, reply, query }) => {
    // Only the exact text 'false' spares the current session. Without the parameter it ends too,
    // and its cookie goes with it.
    const isKept = query.include_current === 'false'
    for (const it of exchange.sessions.of(account)) {
      if (it !== session || !isKept) exchange.sessions.end(it)
    }
    if (!isKept) reply.clearCookie(SESSION_COOKIE, { path: '/' })
  }),

  signedIn(deleteSession, ({ exchange, account, params }) => {
    // Searches the account's own sessions only, so the id of someone else's counts as unknown.
    const session = exchange.sessions.of(account).find(it => it.publicId === params.id)
    if (!session) throw invalidArgument('id', params.id)
    exchange.sessions.end(session)
  }),

  signedIn(sessionActivity, ({ exchange, session }) => exchange.sessions.extend(session)),

  signedIn(sessionExpiration, ({ session, reply }) => {
    // Gives the client again the value that signIn sent and that getCsrfToken expects in the
    // csrf-auth header.
    reply.header('X-Internal-Auth', session.csrfAuth)
    return { expires: toSeconds(session.expires) }
  }),

  signedIn(getCsrfToken, ({ exchange, session, params, request }) => {
    if (request.headers['csrf-auth'] !== session.csrfAuth) throw invalidCsrf()
    return { csrf_token: exchange.sessions.csrfToken(session, params.context.toLowerCase()) }
  }),

  signedIn(getTradeWebSocketsToken, ({ exchange, session }) =>
    exchange.sessions.issueToken(session, 'private'),
  ),

  anyone(getSlid, ({ exchange }) => {
    const expires = Math.floor(exchange.seconds()) + SLID_SECONDS
    // The id is the expiry in base 36: at second 1000 it expires at 2800 and reads slid-25s.
    return { slid: `slid-${expires.toString(36)}`, expires }
  }),
]
