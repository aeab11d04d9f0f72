/*
 * Holds the steps of a sign-in that the session and registration routes put together: checking the
 * work, the password and the second factor, and then opening a session. Each check throws a
 * refusal, so reaching signIn means that the caller's earlier steps have passed. signIn itself
 * adds the last hurdle, the approval of a device or of a single sign-in, whose progress is kept on
 * the account's device record between attempts.
 */
import { timingSafeEqual } from 'node:crypto'
import type { TfaId } from '@veltra/api/enumerations'
import type { SignInSecondFactor } from '@veltra/api/operations/secondFactorRecords'
import type { Account } from '../accounts/demoAccounts'
import { devicesOf, newDeviceId, type Device } from '../accounts/devices'
import { challengeFor, checkFactor, securityOf } from '../accounts/security'
import { DEVICE_COOKIE, SESSION_COOKIE } from '../http/cookies'
import { readText } from '../http/read'
import { invalidArgument, Refusal, refusal } from '../http/Refusal'
import type { Call } from '../http/route'
import { Rejection } from '../Rejection'
import { toFactorRecord } from './secondFactors'

/**
 * In seconds, as a cookie's maxAge is counted.
 */
const YEAR = 365 * 86_400

export function checkWork({ exchange, request }: Call): void {
  const solution = request.headers['x-pow']
  if (typeof solution !== 'string' || !exchange.proofOfWork.accepts(solution)) throw invalidArgument('x-pow')
}

/**
 * timingSafeEqual throws when the lengths differ, so they are compared first, and in bytes: 'é'
 * and 'e' are one character each but two bytes and one.
 */
export const isSame = (one: string, other: string) =>
  Buffer.byteLength(one) === Buffer.byteLength(other) && timingSafeEqual(Buffer.from(one), Buffer.from(other))

/**
 * Shared by an unknown name, a wrong password and a wrong code, so the answer doesn't tell which
 * it was.
 */
const loginFailed = () => refusal(401, 'Auth:Login failed')

/** Finds the account of a user name or an e-mail address. */
export function findAccount({ exchange }: Pick<Call, 'exchange'>, name: string): Account | undefined {
  // Registration stores user names and addresses in lower case, so the wanted name has to be
  // lowered too.
  const wanted = name.trim().toLowerCase()
  return exchange.accounts.find(it => it.username === wanted || it.email === wanted)
}

export function checkPassword(call: Call): Account {
  const password = readText(call.body, 'password')
  const account = findAccount(call, readText(call.body, 'username'))
  if (!account || !isSame(account.password, password)) throw loginFailed()
  // Comes after the password check, so only someone who knows the password learns that the account
  // is unconfirmed.
  if (account.isUnconfirmed) throw refusal(401, 'Auth:Account unconfirmed')
  return account
}

/** The second factors among which the user may choose at sign-in. */
export function signInFactors(account: Account): SignInSecondFactor {
  const { factors } = securityOf(account)
  const type = factors.main.find(({ primary }) => primary)?.type
  // A master key alone doesn't call for a second step: without a primary main factor the answer is
  // 'none'.
  if (!type) return { type: 'none' }
  const choice = (variant: TfaId) => ({
    options: factors[variant].map(toFactorRecord),
    challenge: challengeFor(account, variant),
  })
  const main = choice('main')
  const secret = factors.secret.length > 0 ? choice('secret') : undefined
  return { type, main, secret, challenge: type === 'webauthn' ? main.challenge : undefined }
}

/** A code of the main second factors, or of the master key where the user has chosen that. */
export function checkSignInFactor(account: Account, { tfa, tfa_id }: Record<string, unknown>): void {
  // The id sent along picks the list. One that isn't among the secret factors, or none at all,
  // means a main factor.
  const hasMasterKey = securityOf(account).factors.secret.some(({ id }) => id === tfa_id)
  try {
    checkFactor(account, { variant: hasMasterKey ? 'secret' : 'main', code: tfa, id: tfa_id })
  } catch (error) {
    // Only a Rejection becomes a failed login. Other errors pass through unchanged, so that they
    // aren't taken for a wrong code.
    throw error instanceof Rejection ? loginFailed() : error
  }
}

/** Knows the device again that asks, or remembers it from now on. */
function rememberDevice({ exchange, request, body }: Call, account: Account): Device {
  const devices = devicesOf(account)
  const id = request.cookies[DEVICE_COOKIE] ?? newDeviceId()
  const agent = request.headers['user-agent'] ?? ''
  // The details are filled in at the first sign-in only. A known device keeps its name, area and
  // IP address, and just last_login moves on.
  const device = devices.get(id) ?? {
    id,
    name: String(body.device_name ?? 'Unknown device'),
    area: account.country,
    last_login: 0,
    ip_address: request.ip,
    user_agent: agent,
    type: /mobile|android|iphone/i.test(agent) ? 'mobile' : 'desktop',
    isApproved: !account.approves,
  }
  device.last_login = Math.floor(exchange.seconds())
  devices.set(id, device)
  return device
}

const COOKIE = { path: '/', httpOnly: true, sameSite: 'lax' } as const

const NEEDS_APPROVAL = {
  devices: ['Device error'],
  // The second item says what the matter is.
  signIns: ['Mandatory device approval', 'Mandatory device approval error'],
}

/** Opens a session on the device that asks; what has to be approved first is refused. */
export function signIn(call: Call, account: Account): { username: string } {
  const { exchange, reply } = call
  const device = rememberDevice(call, account)
  // Set even if the sign-in is refused below, because the next attempt must bring the same id to
  // find the device that was approved.
  reply.setCookie(DEVICE_COOKIE, device.id, { ...COOKIE, maxAge: YEAR })
  // With 'devices' an approved device is let through. With 'signIns' no device is exempt, and each
  // sign-in needs its own approval.
  const isExempt = account.approves !== 'signIns' && device.isApproved
  if (account.approves && !isExempt && device.signIn !== 'approved') {
    device.signIn = 'waiting'
    exchange.mails.send('Approve your sign-in', account.username)
    // One refusal carries all the items: a single error for 'devices', two for 'signIns'.
    const items = NEEDS_APPROVAL[account.approves].flatMap(type => refusal(401, `Auth:${type}`).errors)
    throw new Refusal(401, items)
  }
  // An approval is used up by the sign-in it allows, so under 'signIns' the next one has to wait
  // again.
  delete device.signIn
  const { id, csrfAuth, expires, created } = exchange.sessions.open(account, device)
  reply.header('X-Internal-Auth', csrfAuth).header('X-FDT-ID', `fdt-${account.id}`)
  // Lets the cookie run out with the session. The difference is in milliseconds, so 3,600,500
  // gives 3600 seconds.
  reply.setCookie(SESSION_COOKIE, id, { ...COOKIE, maxAge: Math.floor((expires - created) / 1000) })
  return { username: account.username }
}
