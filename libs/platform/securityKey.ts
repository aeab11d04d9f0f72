import {
  Passkey,
  type PasskeyCreateRequest,
  type PasskeyError,
  type PasskeyGetRequest,
} from 'react-native-passkey'
import { createRefusal, withoutEmpty, type KeyOptions, type KeyRequest, type OtpTexts } from './keyRequests'
import { isAndroid } from './os'
import { readHeldOtp } from './heldOtp'
import { readTypedOtp } from './typedOtp'

const REFUSALS = ['UserCancelled', 'TimedOut']

const tellRefusal = (error: unknown) => {
  const { error: code, message } = error as PasskeyError
  throw REFUSALS.includes(code) ? createRefusal(error) : new Error(message ?? code, { cause: error })
}

/** A browser takes the site of its page for what is absent here; phones have to be told. */
const toGetRequest = ({ publicKey }: KeyOptions, { origin }: KeyRequest) =>
  ({ rpId: new URL(origin).hostname, ...withoutEmpty(publicKey) }) as PasskeyGetRequest

const toCreateRequest = ({ publicKey }: KeyOptions, { origin }: KeyRequest): PasskeyCreateRequest => {
  const { rp, user, ...options } = withoutEmpty(publicKey) as PasskeyCreateRequest
  const id = rp.id ?? new URL(origin).hostname
  return {
    ...options,
    rp: { id, name: rp.name ?? id },
    user: { ...user, name: user.name ?? user.displayName },
  }
}

const textOf = (answer: unknown) => (typeof answer === 'string' ? answer : '')

const readOtpOnAndroid = async ({ title, cancel }: OtpTexts) =>
  textOf(
    await readTypedOtp({
      title,
      buttons: [{ text: cancel, style: 'cancel' }],
      listen: until => readHeldOtp(title, until),
    }),
  )

/** The system has a window of its own for keys that are held to the phone. */
const readOtpOnIphone = async ({ title, cancel, hold }: OtpTexts, transport?: 'NFC' | 'USB') => {
  if (transport === 'NFC') return readHeldOtp(hold)
  const holdButton = { text: hold }
  const buttons = [{ text: cancel, style: 'cancel' as const }, ...(transport ? [] : [holdButton])]
  const answer = await readTypedOtp({ title, buttons })
  if (answer === holdButton) return readHeldOtp(hold)
  return textOf(answer)
}

/**
 * Passkeys and security keys. Each call resolves to what the key answers, as JSON, and fails with the code and the message
 * "CANCELLED" when the user thinks better of it. Android ignores which kind of key is asked for: it lets the user choose.
 */
export const securityKey = {
  sign: (options: KeyOptions, request: KeyRequest): Promise<string> => {
    const sign = request.isExternal ? Passkey.getSecurityKey : Passkey.get
    return sign(toGetRequest(options, request)).then(JSON.stringify, tellRefusal)
  },
  register: (options: KeyOptions, request: KeyRequest): Promise<string> => {
    const create = request.isExternal ? Passkey.createSecurityKey : Passkey.create
    return create(toCreateRequest(options, request)).then(credential => {
      // iPhones don't tell how a key of their own is reached.
      const response = { transports: ['internal', 'hybrid'], ...credential.response }
      return JSON.stringify({ ...credential, response })
    }, tellRefusal)
  },
  /** The one-time password that a key gives when it is touched; empty when there came none. */
  readOtp: isAndroid ? readOtpOnAndroid : readOtpOnIphone,
}
