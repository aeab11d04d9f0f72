import { randomBytes } from 'node:crypto'
import { TfaId } from '@veltra/api/enumerations'
import type { TOTP } from 'otpauth'
import { Rejection } from '../Rejection'
import { createAuthenticator, isCodeOf } from './authenticator'
import type { Account } from './demoAccounts'
import { isSignedBy, newChallenge, readNewPasskey, requestOptions, type Passkey } from './passkeys'
import { perAccount } from './perAccount'
import { readYubikeyId, touchYubikey } from './yubikeys'

/** For what second factors are kept: the sign-in, the master key, orders, deposits and withdrawals. */
export const VARIANTS = Object.values(TfaId)

/** How a factor is proved: with a code of an app or of a key, with a password, or with a passkey. */
type Proof =
  | { type: 'google_auth_totp'; app: TOTP }
  | { type: 'password'; password: string }
  | { type: 'yubikey'; keyId: string }
  | { type: 'webauthn'; passkey: Passkey }

export type Factor = Proof & { id: string; description: string; primary: boolean }

/** A factor that is being set up: the app with its new secret, or what a new passkey has to sign. */
type Pending = ({ type: 'google_auth_totp'; app: TOTP } | { type: 'webauthn'; challenge: string }) & {
  /** It takes the place of the one that is asked for first. */
  replacesPrimary: boolean
}

const NAMES = {
  google_auth_totp: 'Authenticator App',
  webauthn: 'Passkey',
  password: 'Static password',
  yubikey: 'YubiKey 5 NFC',
}

const STEP_UP_SECONDS = 10 * 60

const newId = () => randomBytes(12).toString('base64url')

/** A name that none of the others has: "Passkey 2" beside "Passkey". */
function findName(type: Proof['type'], others: readonly Factor[]): string {
  let name = NAMES[type]
  for (let count = 2; others.some(({ description }) => description === name); count++)
    name = `${NAMES[type]} ${count}`
  return name
}

const toFactor = (proof: Proof, description = NAMES[proof.type]): Factor => ({
  ...proof,
  id: newId(),
  description,
  primary: false,
})

/** The first one is asked for first. */
const toFactors = (proofs: Proof[]) =>
  proofs.map((proof, index) => ({ ...toFactor(proof), primary: index === 0 }))

function createFactors({ username, secondFactors }: Account): Record<TfaId, Factor[]> {
  if (!secondFactors) return { main: [], secret: [], trade: [], funds: [] }
  const { authenticator, password, masterKey, yubikey } = secondFactors
  const keys: Proof[] = yubikey ? [{ type: 'yubikey', keyId: yubikey }] : []
  const app: Proof = { type: 'google_auth_totp', app: createAuthenticator(username, authenticator) }
  return {
    main: toFactors([...keys, app, { type: 'password', password }]),
    secret: toFactors([{ type: 'password', password: masterKey }]),
    trade: toFactors([app]),
    funds: toFactors([app]),
  }
}

export const securityOf = perAccount(account => ({
  factors: createFactors(account),
  /** Factors that are being set up. */
  pending: new Map<TfaId, Pending>(),
  /** One-time passwords of keys that have served. */
  usedPasswords: new Set<string>(),
  /** Challenges that passkeys have yet to sign. */
  challenges: new Set<string>(),
  /** Step-up tokens with the second at which each ends. */
  stepUps: new Map<string, number>(),
}))

/** The user's authenticator app for the sign-in or for trading, if there is one. */
export function findAuthenticator(account: Account, variant: 'main' | 'trade'): TOTP | undefined {
  const factor = securityOf(account).factors[variant].find(({ type }) => type === 'google_auth_totp')
  return factor?.type === 'google_auth_totp' ? factor.app : undefined
}

/** What the account's key would type now, if it has one. */
export function touchKey(account: Account): string | undefined {
  const factor = securityOf(account).factors.main.find(({ type }) => type === 'yubikey')
  return factor?.type === 'yubikey' ? touchYubikey(factor.keyId) : undefined
}

function takeKeyPassword(account: Account, keyId: string, code: unknown): boolean {
  const { usedPasswords } = securityOf(account)
  if (readYubikeyId(code) !== keyId || usedPasswords.has(String(code))) return false
  usedPasswords.add(String(code))
  return true
}

type CodeCheck = { variant: TfaId; code: unknown; id?: unknown }

/** Whether the code, or what a passkey has signed, proves one of the account's factors. */
function isProof(account: Account, { variant, code, id }: CodeCheck): boolean {
  const { factors, challenges } = securityOf(account)
  return factors[variant]
    .filter(factor => !id || factor.id === id)
    .some(factor => {
      if (factor.type === 'password') return factor.password === code
      if (factor.type === 'yubikey') return takeKeyPassword(account, factor.keyId, code)
      if (factor.type === 'webauthn') return isSignedBy(factor.passkey, code, challenges)
      return isCodeOf(factor.app, code)
    })
}

/** The challenge for the variant's passkeys, if it has any. */
export function challengeFor(account: Account, variant: TfaId) {
  const { factors, challenges } = securityOf(account)
  const passkeys = factors[variant].flatMap(factor => (factor.type === 'webauthn' ? factor.passkey : []))
  if (passkeys.length === 0) return undefined
  const challenge = newChallenge()
  challenges.add(challenge)
  return requestOptions(challenge, passkeys)
}

export function checkFactor(account: Account, check: CodeCheck): void {
  const { factors } = securityOf(account)
  if (factors[check.variant].length === 0 || isProof(account, check)) return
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

export function createStepUp(account: Account, time: number): { token: string; expires: number } {
  const token = newId()
  const expires = Math.floor(time) + STEP_UP_SECONDS
  securityOf(account).stepUps.set(token, expires)
  return { token, expires }
}

/** Whether the user has just proved a second factor for this token. */
export const isSteppedUp = (account: Account, token: unknown, time: number) =>
  (securityOf(account).stepUps.get(String(token)) ?? 0) > time

function proveSetup(setup: Pending, code: unknown): Proof | undefined {
  if (setup.type === 'google_auth_totp') return isCodeOf(setup.app, code) ? setup : undefined
  const passkey = readNewPasskey(code, setup.challenge)
  return passkey && { type: 'webauthn', passkey }
}

/** Ends the set-up of a factor: the user has shown that it works. */
export function confirmFactor(account: Account, variant: TfaId, code: unknown, name?: string): void {
  const { pending, factors } = securityOf(account)
  const setup = pending.get(variant)
  if (!setup) throw new Rejection('Account:No pending request')
  const proof = proveSetup(setup, code)
  if (!proof) throw new Rejection('General:Bad data')
  // A second authenticator app would sign people in, but no screen lists it.
  const isReplaced = ({ type, primary }: Factor) =>
    (primary && setup.replacesPrimary) || (type === 'google_auth_totp' && type === proof.type)
  const kept = factors[variant].filter(factor => !isReplaced(factor))
  const isFirst = !kept.some(({ primary }) => primary)
  factors[variant] = [...kept, { ...toFactor(proof, name ?? findName(proof.type, kept)), primary: isFirst }]
  pending.delete(variant)
}

export function removeFactors(account: Account, variant: TfaId, removed: Factor[]): void {
  const { factors } = securityOf(account)
  factors[variant] = factors[variant].filter(factor => !removed.includes(factor))
  const [first] = factors[variant]
  if (first && !factors[variant].some(({ primary }) => primary)) first.primary = true
}
