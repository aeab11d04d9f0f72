import { SessionType } from '@veltra/api/enumerations'
import {
  API_AUTH_ACCOUNT_UNCONFIRMED,
  getApiErrorCode,
  getApiErrors,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { activateAccount, readSettings } from '@veltra/api/operations/account'
import {
  DEVICE_NAME,
  endLastSession,
  openSession,
  signInWith,
  solveChallenge,
  type NewSession,
} from '@veltra/authentication/signIn'
import { SessionEnded } from '@veltra/framework/SessionEnded'

/** Why no account was activated. Each has a text under "ONBOARDING.VERIFY_EMAIL.ERROR". */
export type ActivationError =
  | 'DIFFERENT_DEVICE'
  | 'INVALID_CODE'
  | 'RATE_LIMIT_EXCEEDED'
  /** Not the code is wrong, but the name or the password beside it. */
  | 'INVALID_CREDENTIALS'
  /** The account is in use already, and asks for more than a password. */
  | 'SIGN_IN_INSTEAD'
  /** Nobody knows whether the exchange has done it. */
  | 'CONNECTION'

/** By what the exchange says. */
type Reasons = Readonly<Record<string, ActivationError | undefined>>

const REASONS_OF_SIGN_IN: Reasons = {
  'Login failed': 'INVALID_CREDENTIALS',
  'Rate limit exceeded': 'RATE_LIMIT_EXCEEDED',
  'Device error': 'SIGN_IN_INSTEAD',
  'Mandatory device approval': 'SIGN_IN_INSTEAD',
}
const REASONS_OF_ACTIVATION: Reasons = {
  'Different Device': 'DIFFERENT_DEVICE',
  'Confirmation code invalid': 'INVALID_CODE',
  'Login failed': 'INVALID_CODE',
  Failed: 'INVALID_CODE',
  'Rate limit exceeded': 'RATE_LIMIT_EXCEEDED',
}

export class ActivationFailure extends Error {
  constructor(
    /** Also what the exchange refuses anywhere else, such as a locked account. */
    readonly reason: ActivationError | ApiErrorCode,
    /** The account may be active all the same. */
    readonly isUnsure = false,
  ) {
    super(typeof reason === 'string' ? reason : reason.value)
    this.name = 'ActivationFailure'
  }
}

const toFailure = (error: unknown, reasons: Reasons) => {
  if (error instanceof ActivationFailure || error instanceof SessionEnded) return error
  const said = getApiErrors(error)?.[0]?.type ?? (error as Partial<Error>).message ?? ''
  const isRefused = isRefusal(error)
  return new ActivationFailure(
    reasons[said] ?? (isRefused ? getApiErrorCode(error) : 'CONNECTION'),
    !isRefused,
  )
}

export interface Confirmation {
  /** An e-mail address or a user name. */
  userIdentifier: string
  password: string
  /** From the e-mail. */
  code: string
  /** The exchange is known to take name and password, as the account was opened with them just now. */
  sessionStarted: boolean
  /** The session of the fraud-risk telemetry. */
  slid?: string
}

/** Gives nothing as long as the account waits for its code. */
const trySignIn = async ({ userIdentifier, password }: Confirmation, signal: AbortSignal) => {
  try {
    const outcome = await signInWith({ username: userIdentifier, password }, signal)
    if ('secondFactor' in outcome) throw new ActivationFailure('SIGN_IN_INSTEAD')
    return outcome
  } catch (error) {
    if (getApiErrorCode(error) === API_AUTH_ACCOUNT_UNCONFIRMED) return undefined
    throw toFailure(error, REASONS_OF_SIGN_IN)
  }
}

/** A code opens the account that it was sent for. Whoever passes on theirs would get a stranger's money and documents there. */
const checkOwner = async ({ userIdentifier }: Confirmation, signal: AbortSignal) => {
  const { username, email } = (await readSettings({ options: { signal } })).data.result
  const typed = userIdentifier.toLowerCase()
  if (![username, email].some(name => name?.toLowerCase() === typed))
    throw new ActivationFailure('INVALID_CODE')
}

const activate = async (
  confirmation: Confirmation,
  signal: AbortSignal,
  checkSession: () => void,
): Promise<NewSession> => {
  const { code, slid } = confirmation
  try {
    const headers = await solveChallenge(signal, slid)
    checkSession()
    const payload = { code, device_name: DEVICE_NAME, session_type: SessionType.Extended }
    const answer = activateAccount({ payload, headers, options: { signal } }).finally(checkSession)
    return await openSession(answer, signal, () => checkOwner(confirmation, signal))
  } catch (error) {
    throw toFailure(error, REASONS_OF_ACTIVATION)
  }
}

/**
 * Activates an account with the code from the e-mail, which signs its user in. Who can sign in already has an active
 * account: the answer to an earlier try got lost.
 */
export const confirmAccount = async (
  confirmation: Confirmation,
  signal: AbortSignal,
  /** Fails when somebody else has signed in meanwhile, whose session must not be replaced. */
  checkSession: () => void,
): Promise<NewSession> => {
  if (confirmation.sessionStarted) await endLastSession(signal)
  else {
    const session = await trySignIn(confirmation, signal)
    if (session) return session
  }
  return activate(confirmation, signal, checkSession)
}
