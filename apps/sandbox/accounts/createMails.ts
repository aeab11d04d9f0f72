import { randomBytes } from 'node:crypto'

export type Mail = { to: string; subject: string; code: string }

/**
 * The mails that the exchange would send. Each holds a code for one use; testers read them at "/sandbox/mails".
 */
export function createMails<Purpose extends string>() {
  const mails: Mail[] = []
  const waiting = new Map<string, { purpose: Purpose; to: string }>()
  const find = (purpose: Purpose, code: unknown): string | undefined => {
    const found = waiting.get(String(code))
    return found?.purpose === purpose ? found.to : undefined
  }
  return {
    mails,
    send(purpose: Purpose, to: string): void {
      const code = randomBytes(12).toString('base64url')
      waiting.set(code, { purpose, to })
      mails.push({ to, subject: purpose, code })
    },
    /** Whom the code of a mail was sent to. */
    find,
    /** The same, but the code is used up then. */
    take(purpose: Purpose, code: unknown): string | undefined {
      const to = find(purpose, code)
      if (to) waiting.delete(String(code))
      return to
    },
    /** Withdraws what was sent for a purpose and hasn't been used. */
    cancel(purpose: Purpose, to: string): void {
      for (const [code, mail] of waiting) if (mail.purpose === purpose && mail.to === to) waiting.delete(code)
    },
  }
}

export type MailPurpose =
  | 'Confirm your account'
  | 'Your username'
  | 'Reset your password'
  | 'Approve a new device'
  | 'Confirm your new email address'
