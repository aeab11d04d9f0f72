import { randomBytes } from 'node:crypto'
import type { Account } from '../accounts/demoAccounts'

const KEY_MS = 60_000
const SESSION_MS = 12 * 3_600_000

/** The cookies that hold a session at the futures venue: who it is, and the proof of it. */
const TOKEN_COOKIE = 'token.access.payload'
const SIGNATURE_COOKIE = 'token.access.signature'

type Cookies = Record<string, string | undefined>

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')
const secret = () => randomBytes(24).toString('base64url')

/** Who is signed in to the futures venue. One gets there with a key that the exchange has issued. */
export function createFuturesSessions(now: () => number) {
  const keys = new Map<string, { account: Account; expires: number }>()
  const sessions = new Map<string, { account: Account; signature: string; expires: number }>()
  return {
    issueKey(account: Account) {
      const key = secret()
      const expires = now() + KEY_MS
      keys.set(key, { account, expires })
      return { key, expires }
    },
    /** Gives the cookies of a new session. A key opens one. */
    open(key: unknown): Cookies | undefined {
      const found = keys.get(String(key))
      keys.delete(String(key))
      if (!found || found.expires <= now()) return undefined
      const expires = now() + SESSION_MS
      const claims = { sub: found.account.id, exp: Math.floor(expires / 1000), jti: secret() }
      const token = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
      const signature = secret()
      sessions.set(token, { account: found.account, signature, expires })
      return { [TOKEN_COOKIE]: token, [SIGNATURE_COOKIE]: signature }
    },
    find(cookies: Cookies = {}): Account | undefined {
      const session = sessions.get(cookies[TOKEN_COOKIE] ?? '')
      if (!session || session.signature !== cookies[SIGNATURE_COOKIE]) return undefined
      return session.expires > now() ? session.account : undefined
    },
    endAll: () => sessions.clear(),
    end: (cookies: Cookies) => sessions.delete(cookies[TOKEN_COOKIE] ?? ''),
  }
}
