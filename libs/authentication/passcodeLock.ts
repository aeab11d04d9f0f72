import type { KeychainLogin } from '@veltra/platform/keychain'

/** The message of the failure when the passcode is wrong. */
export const INVALID_PASSCODE = 'invalid.pin'

// No start needs it, and most sessions have no passcode.
export const loadCipher = () => import('./passcodeCipher')

/** At once, so that they share what the passcode costs. */
const changeBoth = async (login: KeychainLogin, change: (text: string) => Promise<string>) => {
  const [username, password] = await Promise.all([change(login.username), change(login.password)])
  return { username, password }
}

export const lockLogin = async (login: KeychainLogin, passcode: string) => {
  const { encryptWithPasscode } = await loadCipher()
  return changeBoth(login, text => encryptWithPasscode(text, passcode))
}

const isPrintable = (text: string) => /^[!-~]+$/.test(text)

/** Fails with `INVALID_PASSCODE`. */
export const unlockLogin = async (locked: KeychainLogin, passcode: string) => {
  const { decryptWithPasscode } = await loadCipher()
  const login = await changeBoth(locked, text => decryptWithPasscode(text, passcode))
  if (isPrintable(login.username) && isPrintable(login.password)) return login
  throw new Error(INVALID_PASSCODE)
}
