import type { TfaMethod } from '@veltra/api/enumerations'

const KEYS: Partial<Record<TfaMethod, string>> = {
  google_auth_hotp: 'TFA.WRONG_CODE',
  google_auth_totp: 'TFA.WRONG_CODE',
  password: 'TFA.WRONG_PASSWORD',
  yubikey: 'TFA.WRONG_YUBIKEY',
  webauthn: 'TFA.WRONG_SECURITY_KEY',
}

/** The key of the text that tells a wrong answer by this method. */
export const mapTfaErrorMessage = (method?: TfaMethod) => (method && KEYS[method]) || 'TFA.WRONG_INPUT'
