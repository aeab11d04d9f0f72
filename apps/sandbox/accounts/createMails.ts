import { randomBytes, randomInt } from 'node:crypto'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

/** What the exchange writes to its users about: where the mail's link leads in the app, and how long its code is good. */
const PURPOSES = {
  'Confirm your account': { path: '/zim-mobile-activate-account?key=', lifetime: 2 * HOUR },
  'Your username': { path: undefined, lifetime: 0 },
  'Reset your password': { path: '/zim-mobile-reset-password?key=', lifetime: HOUR },
  'Approve your sign-in': { path: '/new-device-sign-in/zim?code=', lifetime: 20 * MINUTE },
  'Confirm your new email address': { path: undefined, lifetime: 24 * HOUR },
  'Confirm your withdrawal': { path: '/sandbox/confirm?code=', lifetime: Infinity },
  'Confirm your withdrawal address': { path: '/sandbox/confirm?code=', lifetime: Infinity },
}

export type MailPurpose = keyof typeof PURPOSES

/** Users type the code of these, which is short beside that of the link. */
const TYPED: readonly MailPurpose[] = ['Confirm your account']

const createKey = (bytes: number) => randomBytes(bytes).toString('base64url')
const createDigits = () => String(randomInt(1_000_000)).padStart(6, '0')

export type Mail = {
  /** The user's name. */
  to: string
  subject: MailPurpose
  /** What it asks about: the user may have several of a kind. */
  about?: string
  /** For one use. Who has forgotten their username reads that here. */
  code: string
  /** Of the mail's link; see `toLink`. */
  path?: string
}

/** Where a mail's link leads: to the app, or to a page of the sandbox itself. */
export const toLink = (path: string, appUrl: string, exchangeUrl = '') =>
  (path.startsWith('/sandbox/') ? exchangeUrl : appUrl) + path

/** What happens once the user agrees by following the mail's link. */
type Agree = (time: number) => void

/** The mails that the exchange would send; testers read them at "/sandbox". */
export function createMails(now: () => number) {
  const mails: Mail[] = []
  const readers = new Set<(mail: Mail) => void>()
  const waiting = new Map<string, { purpose: MailPurpose; to: string; expires: number; agree?: Agree }>()

  const find = (purpose: MailPurpose, code: unknown): string | undefined => {
    const found = waiting.get(String(code))
    return found?.purpose === purpose && found.expires > now() ? found.to : undefined
  }

  return {
    mails,
    /** The reader gets every mail from now on. */
    subscribe: (reader: (mail: Mail) => void) => readers.add(reader),
    send(purpose: MailPurpose, to: string, about?: string, agree?: Agree): void {
      const isTyped = TYPED.includes(purpose)
      const newCode = isTyped ? createDigits() : createKey(12)
      const code = purpose === 'Your username' ? to : newCode
      const key = isTyped ? createKey(18) : code
      const { path, lifetime } = PURPOSES[purpose]
      const request = { purpose, to, expires: now() + lifetime, agree }
      waiting.set(code, request).set(key, request)
      const mail = { to, subject: purpose, about, code, ...(path && { path: path + key }) }
      mails.push(mail)
      for (const read of readers) read(mail)
    },
    /** Whom the code of a mail was sent to. */
    find,
    /** The same, but the code is used up then. */
    take(purpose: MailPurpose, code: unknown): string | undefined {
      const to = find(purpose, code)
      const request = waiting.get(String(code))
      if (to) for (const [key, mail] of waiting) if (mail === request) waiting.delete(key)
      return to
    },
    /** Whether the link was one that still waited for the user. */
    agree(code: string): boolean {
      const { agree } = waiting.get(code) ?? {}
      if (!agree) return false
      waiting.delete(code)
      agree(now() / 1000)
      return true
    },
    /** Whether the user holds a mail whose code is still good. */
    isWaiting: (purpose: MailPurpose, to: string) =>
      Array.from(waiting).some(([code, mail]) => mail.to === to && find(purpose, code) !== undefined),
    /** Withdraws what was sent for a purpose and hasn't been used. */
    cancel(purpose: MailPurpose, to: string): void {
      for (const [code, mail] of waiting) if (mail.purpose === purpose && mail.to === to) waiting.delete(code)
    },
  }
}
