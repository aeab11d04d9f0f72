import { SessionType } from '@veltra/api/enumerations'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { CSRF_AUTH_HEADER, FDT_ID_HEADER } from '@veltra/api/headers'
import { checkDeviceApproval } from '@veltra/api/operations/devices'
import { getTfaUsernamePassword } from '@veltra/api/operations/secondFactors'
import { initSession, login } from '@veltra/api/operations/sessions'
import type { Envelope } from '@veltra/api/reply'
import { isVwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { getChallengeSolution } from '@veltra/framework/getChallengeSolution'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { device } from '@veltra/platform/device'
import type { login as signIn, SignInTfaDescription } from './authActions'
import { getPrimaryTfaMethod, isKnownMethod } from './getPrimaryTfaMethod'
import { leftExchange } from './leftExchange'
import { sessionService } from './sessionService'

/** By which the user tells their devices apart. */
export const DEVICE_NAME = device.name.slice(0, 63)
const SETTLE_TIMEOUT_IN_MS = 3000

type Credentials = ReturnType<typeof signIn>['payload']

export interface NewSession {
  csrfAuth: string
  /** By which the fraud detection knows the user. */
  fdtId?: string
}

export type SignInOutcome = NewSession | { secondFactor: SignInTfaDescription }

const checkSignal = ({ aborted, reason }: AbortSignal) => {
  if (aborted) throw reason ?? new Error('Aborted')
}

/**
 * Other requests fail without a result. To these the exchange may agree and say no more, as of an account without a second
 * factor.
 */
export const readResult = async <Result>(answer: Promise<{ data: Envelope<Result> }>) => {
  try {
    return (await answer).data.result
  } catch (error) {
    const isAgreed = isVwebRequestError(error) && error.response.ok && !error.vwebErrors && error.vwebData
    if (!isAgreed) throw error
    return undefined
  }
}

/** Without a challenge the exchange asks for no solution. */
const getHeaders = async (challenge: string | undefined, signal: AbortSignal, slid?: string) => ({
  ...(challenge && { 'x-pow': await getChallengeSolution(challenge, signal) }),
  ...(slid && { 'x-slid': slid }),
})

/**
 * Keeps the session that the answer opens, unless `check` fails. The one of an abandoned attempt must not take the place of
 * the next one's, and one whose answer gets lost is nobody's: both are left, and so ended.
 */
export const openSession = async (
  answer: Promise<{ response: Response }>,
  signal?: AbortSignal,
  check?: () => Promise<void>,
): Promise<NewSession> => {
  try {
    const { headers } = (await answer).response
    const csrfAuth = headers.get(CSRF_AUTH_HEADER)
    if (!csrfAuth) throw new Error('Missing CSRF token')
    await check?.()
    if (signal) checkSignal(signal)
    await leftExchange.forget()
    await sessionService.saveSession(csrfAuth)
    return { csrfAuth, fdtId: headers.get(FDT_ID_HEADER) || undefined }
  } catch (error) {
    // Where somebody else has signed in meanwhile, it is their session that would be left.
    if (!isRefusal(error) && !(error instanceof SessionEnded)) await leftExchange.leave()
    throw error
  }
}

const loginAndSaveSession = async (
  { username, password, tfa, tfaMethodId, slid }: Credentials,
  challenge: string | undefined,
  signal: AbortSignal,
) => {
  const payload = {
    username,
    password,
    device_name: DEVICE_NAME,
    tfa,
    tfa_id: tfaMethodId,
    session_type: SessionType.Extended,
  }
  const headers = await getHeaders(challenge, signal, slid)
  return openSession(login({ payload, headers, options: { signal } }), signal)
}

/** Fails when the app can ask for none of the account's second factors. */
export class UnknownSecondFactor extends Error {}

/** Any of the known ones signs in as well. */
const dropUnknownMethods = (description: SignInTfaDescription): SignInTfaDescription => {
  const { main } = description
  const options = main?.options.filter(({ type }) => isKnownMethod(type))
  const known = { ...description, ...(options && { main: { ...main, options } }) }
  if (isKnownMethod(getPrimaryTfaMethod(known))) return known
  throw new UnknownSecondFactor(description.type)
}

const findSecondFactor = async (
  { username, password, slid }: Credentials,
  challenge: string | undefined,
  signal: AbortSignal,
) => {
  const headers = await getHeaders(challenge, signal, slid)
  const description = await readResult(
    getTfaUsernamePassword({ payload: { username, password }, headers, options: { signal } }),
  )
  return description && description.type !== 'none' ? dropUnknownMethods(description) : undefined
}

const fetchChallenge = async (signal: AbortSignal) =>
  (await readResult(initSession({ options: { signal } })))?.challenge2

/** Solves a new challenge, as every request wants that opens a session. */
export const solveChallenge = async (signal: AbortSignal, slid?: string) =>
  getHeaders(await fetchChallenge(signal), signal, slid)

/** A new session takes the cookie of the last one, which nobody could end after that. */
export const endLastSession = async (signal: AbortSignal) => {
  await sessionService.clearSession()
  await leftExchange.settle({ signal, timeout: SETTLE_TIMEOUT_IN_MS }).catch(() => undefined)
  checkSignal(signal)
}

/** Signs in, or tells which second factor is wanted for that. */
export const signInWith = async (credentials: Credentials, signal: AbortSignal): Promise<SignInOutcome> => {
  await endLastSession(signal)
  const challenge = await fetchChallenge(signal)
  const secondFactor =
    credentials.tfa === undefined ? await findSecondFactor(credentials, challenge, signal) : undefined
  return secondFactor ? { secondFactor } : loginAndSaveSession(credentials, challenge, signal)
}

/** Signs in without a password on a device that the user has approved since they gave it. */
export const signInApprovedDevice = async (username: string, signal: AbortSignal) => {
  const headers = await solveChallenge(signal)
  return openSession(checkDeviceApproval({ payload: { username }, headers, options: { signal } }), signal)
}
