import { randomBytes } from 'node:crypto'
import { Rejection } from '../Rejection'
import type { Account } from './demoAccounts'
import { isSignedBy, newChallenge, readNewPasskey, requestOptions, type Passkey } from './passkeys'
import { perAccount } from './perAccount'
import { createSecret, isCodeOf } from './totp'

/** For what second factors are kept: the sign-in, the master key, orders, deposits and withdrawals. */
export const VARIANTS = ['main', 'secret', 'trade', 'funds'] as const
export type Variant = (typeof VARIANTS)[number]

/** How a factor is proved: with the code of a secret, with a password, or with a passkey. */
type Proof =
  | { type: 'google_auth_totp'; secret: string }
  | { type: 'password'; password: string }
  | { type: 'webauthn'; passkey: Passkey }

export type Factor = Proof & { id: string; description: string; primary: boolean }

type Pending = { type: 'google_auth_totp' | 'webauthn' | 'password'; secret: string }

/** Good for every authenticator app of the demo accounts, so that no tester needs a phone. */
export const DEMO_CODE = '424242'

const STEP_UP_SECONDS = 10 * 60

const newId = () => randomBytes(12).toString('base64url')

const authenticator = (): Factor => ({
  id: newId(),
  type: 'google_auth_totp',
  secret: createSecret(),
  description: 'Authenticator App',
  primary: true,
})

export const securityOf = perAccount((account: Account) => ({
  factors: { main: account.code ? [authenticator()] : [], secret: [], trade: [], funds: [] } as Record<
    Variant,
    Factor[]
  >,
  /** Factors that are being set up. */
  pending: new Map<Variant, Pending>(),
  /** Challenges that passkeys have yet to sign. */
  challenges: new Set<string>(),
  /** Step-up tokens with the second at which each ends. */
  stepUps: new Map<string, number>(),
}))

type CodeCheck = { variant: Variant; code: unknown; id?: unknown; time: number }

// Authenticator apps follow the real time, whatever the clock of the exchange says.
const nowInSeconds = () => Date.now() / 1000

/** Whether the code, or what a passkey has signed, proves one of the account's factors. */
function isProof(account: Account, { variant, code, id, time }: CodeCheck): boolean {
  const { factors, challenges } = securityOf(account)
  return factors[variant]
    .filter(factor => !id || factor.id === id)
    .some(factor => {
      if (factor.type === 'password') return factor.password === code
      if (factor.type === 'webauthn') return isSignedBy(factor.passkey, code, challenges)
      return code === DEMO_CODE || isCodeOf(factor.secret, String(code), time)
    })
}

/** The challenge for the variant's passkeys, if it has any. */
export function challengeFor(account: Account, variant: Variant) {
  const { factors, challenges } = securityOf(account)
  const passkeys = factors[variant].flatMap(factor => (factor.type === 'webauthn' ? factor.passkey : []))
  if (passkeys.length === 0) return undefined
  const challenge = newChallenge()
  challenges.add(challenge)
  return requestOptions(challenge, passkeys)
}

export function checkFactor(account: Account, check: Omit<CodeCheck, 'time'>): void {
  const { factors } = securityOf(account)
  if (factors[check.variant].length === 0 || isProof(account, { ...check, time: nowInSeconds() })) return
  throw new Rejection('General:Permission denied', '2FA authentication failed')
}

/** For what the account asks for the second factor of trading or of funding. */
export type AccessFlag = keyof ReturnType<typeof accessFlagsOf>

export function accessFlagsOf(account: Account) {
  const { trade, funds } = securityOf(account).factors
  const [hasTrade, hasFunds] = [trade.length > 0, funds.length > 0]
  return {
    tfa_funds_add: hasFunds,
    tfa_funds_withdraw: hasFunds,
    tfa_trades_new: hasTrade,
    tfa_trades_close: hasTrade,
    tfa_trades_cancel: hasTrade,
  }
}

/** Refuses an order or a transfer whose second factor is missing or wrong. */
export function checkCode(account: Account, flag: AccessFlag, code: unknown): void {
  if (!accessFlagsOf(account)[flag]) return
  checkFactor(account, { variant: flag.startsWith('tfa_funds') ? 'funds' : 'trade', code })
}

export function createStepUp(account: Account): { token: string; expires: number } {
  const token = newId()
  const expires = Math.floor(nowInSeconds()) + STEP_UP_SECONDS
  securityOf(account).stepUps.set(token, expires)
  return { token, expires }
}

/** Whoever has a second factor confirms with it before any of them changes. */
export function checkStepUp(account: Account, token: unknown): void {
  const { factors, stepUps } = securityOf(account)
  const expires = stepUps.get(String(token)) ?? 0
  if (factors.main.length > 0 && expires <= nowInSeconds()) {
    throw new Rejection('General:Step-up authentication required')
  }
}

/** Ends the set-up of a factor: the user has shown that it works. */
export function confirmFactor(account: Account, variant: Variant, code: unknown, name?: string): Factor {
  const { pending, factors } = securityOf(account)
  const setup = pending.get(variant)
  if (!setup) throw new Rejection('Account:No pending request')
  const proof = proveSetup(setup, code)
  if (!proof) throw new Rejection('General:Permission denied', '2FA authentication failed')
  const names = {
    google_auth_totp: 'Authenticator App',
    webauthn: 'Security key',
    password: 'Static password',
  }
  const description = name ?? names[proof.type]
  const factor = { ...proof, id: newId(), description, primary: factors[variant].length === 0 }
  factors[variant].push(factor)
  pending.delete(variant)
  return factor
}

function proveSetup({ type, secret }: Pending, code: unknown): Proof | undefined {
  if (type === 'password') return { type, password: String(code) }
  if (type === 'webauthn') {
    const passkey = readNewPasskey(code, secret)
    return passkey && { type, passkey }
  }
  const isRight = code === DEMO_CODE || isCodeOf(secret, String(code), nowInSeconds())
  return isRight ? { type, secret } : undefined
}
