import {
  startAuthentication,
  startRegistration,
  type PublicKeyCredentialCreationOptionsJSON,
  type PublicKeyCredentialRequestOptionsJSON,
} from '@simplewebauthn/browser'
import { createRefusal, withoutEmpty, type KeyOptions, type KeyRequest, type OtpTexts } from './keyRequests'
import { readTypedOtp } from './typedOtp'

// Browsers give one answer for a user who closes the window and for one who lets the time run out.
const REFUSALS = ['AbortError', 'NotAllowedError']

const tellRefusal = (error: unknown) => {
  throw error instanceof Error && REFUSALS.includes(error.name) ? createRefusal(error) : error
}

export const securityKey = {
  sign: ({ publicKey }: KeyOptions, _request: KeyRequest): Promise<string> =>
    startAuthentication({
      optionsJSON: withoutEmpty(publicKey) as unknown as PublicKeyCredentialRequestOptionsJSON,
    }).then(JSON.stringify, tellRefusal),
  register: ({ publicKey }: KeyOptions, _request: KeyRequest): Promise<string> =>
    startRegistration({
      optionsJSON: withoutEmpty(publicKey) as unknown as PublicKeyCredentialCreationOptionsJSON,
    }).then(JSON.stringify, tellRefusal),
  readOtp: async ({ title, cancel }: OtpTexts, _transport?: 'NFC' | 'USB') => {
    const answer = await readTypedOtp({ title, buttons: [{ text: cancel, style: 'cancel' }] })
    return typeof answer === 'string' ? answer : ''
  },
}
