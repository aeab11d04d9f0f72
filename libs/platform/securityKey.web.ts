import {
  startAuthentication,
  startRegistration,
  type PublicKeyCredentialCreationOptionsJSON,
  type PublicKeyCredentialRequestOptionsJSON,
} from '@simplewebauthn/browser'
import type { KeyOptions } from './securityKey'

export type { KeyOptions } from './securityKey'

// Browsers give one answer for a user who closes the window and for one who lets the time run out.
const CANCELS = ['AbortError', 'NotAllowedError']

const tellCancel = (error: unknown) => {
  const isCancel = error instanceof Error && CANCELS.includes(error.name)
  throw isCancel ? Object.assign(new Error('CANCELLED', { cause: error }), { code: 'CANCELLED' }) : error
}

// Browsers refuse a null where an option may be absent.
const withoutEmpty = ({ publicKey }: KeyOptions) =>
  Object.fromEntries(Object.entries(publicKey).filter(([, value]) => value !== null))

export const securityKey = {
  sign: (options: KeyOptions) =>
    startAuthentication({
      optionsJSON: withoutEmpty(options) as unknown as PublicKeyCredentialRequestOptionsJSON,
    }).then(JSON.stringify, tellCancel) as Promise<string>,
  register: (options: KeyOptions) =>
    startRegistration({
      optionsJSON: withoutEmpty(options) as unknown as PublicKeyCredentialCreationOptionsJSON,
    }).then(JSON.stringify, tellCancel) as Promise<string>,
  // The key types like a keyboard, and ends with Enter.
  readOtp: (prompt: string) => Promise.resolve(window.prompt(prompt)?.trim() ?? ''),
}
