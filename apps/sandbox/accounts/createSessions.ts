import { createHash, randomBytes } from 'node:crypto'
import type { Account } from './demoAccounts'
import type { Device } from './devices'

const SESSION_MS = 30 * 86_400_000

/** What a feed wants to see a token for, and for how many seconds the token is good. */
const TOKEN_SECONDS = { private: 15 * 60, marketData: 14 * 3600 }

export type TokenPurpose = keyof typeof TOKEN_SECONDS

export type Session = {
  /** The value of the session cookie. */
  id: string
  /** The value of "X-Internal-Auth", with which the app asks for CSRF tokens. */
  csrfAuth: string
  /** By which the user's list of sessions names it. */
  publicId: string
  account: Account
  device: Device
  created: number
  expires: number
}

/** How a session can end other than by a sign-out, in the words that the app knows. */
export const SESSION_ENDS = {
  ended: 'General:No session',
  expired: 'Session:Session expired',
  blocked: 'Risk:Session blocked',
}

export type SessionEnd = keyof typeof SESSION_ENDS

const secret = () => randomBytes(24).toString('base64url')

/** Who is signed in. Sessions end with the sandbox. */
export function createSessions(now: () => number) {
  const sessions = new Map<string, Session>()
  /** Why sessions ended, by their ids; those that aren't here ended with a sign-out. */
  const ends = new Map<string, SessionEnd>()
  const tokens = new Map<string, { session: Session; purpose: TokenPurpose; expires: number }>()

  function find(id: string | undefined): Session | undefined {
    const session = sessions.get(id ?? '')
    if (!session || session.expires > now()) return session
    end(session, 'expired')
    return undefined
  }

  function end(session: Session, how: SessionEnd = 'ended'): void {
    sessions.delete(session.id)
    ends.set(session.id, how)
  }

  return {
    find,
    open(account: Account, device: Device): Session {
      const created = now()
      const session = {
        id: secret(),
        csrfAuth: secret(),
        publicId: secret(),
        account,
        device,
        created,
        expires: created + SESSION_MS,
      }
      sessions.set(session.id, session)
      return session
    },
    extend(session: Session) {
      session.expires = now() + SESSION_MS
    },
    end,
    endAll(how: SessionEnd): void {
      for (const session of sessions.values()) end(session, how)
    },
    /** What whoever still names an ended session is told. */
    whyEnded: (id: string | undefined) => SESSION_ENDS[ends.get(id ?? '') ?? 'ended'],
    of: (account: Account) =>
      Array.from(sessions.values()).filter(session => session.account === account && find(session.id)),
    /** The token of one context, such as "trade"; it lasts as long as the session. */
    csrfToken: (session: Session, context: string) =>
      createHash('sha256').update(`${session.csrfAuth} ${context}`).digest('base64url'),
    /** A token for the feeds, which know no cookies. */
    issueToken(session: Session, purpose: TokenPurpose) {
      const token = secret()
      const seconds = TOKEN_SECONDS[purpose]
      tokens.set(token, { session, purpose, expires: now() + seconds * 1000 })
      return { token, expires: seconds }
    },
    findByToken(token: unknown, purpose: TokenPurpose): Session | undefined {
      const found = tokens.get(String(token))
      return found?.purpose === purpose && found.expires > now() ? find(found.session.id) : undefined
    },
  }
}
