import type { BiometricPrompt, KeychainLogin, SettingsPrompt } from './keychain'
import { openSyncStore } from './storage'

const LOGIN_KEY = 'login'

/**
 * A browser has no keychain. What opens the account is the cookie, which the browser keeps from all code, and for longer
 * than any tab is open. So what belongs to it lies where each tab finds it, and has to keep no secret of its own.
 */
const store = openSyncStore('keychain')

/** Single records beside the login. */
export const keychainSecrets = {
  getItem: async (key: string) => store.getItem(key),
  setItem: async (key: string, value: string) => store.setItem(key, value),
  removeItem: async (key: string) => store.removeItem(key),
}

/** The one login entry of the app. */
export const keychainLogin = {
  save: (login: KeychainLogin, _prompt?: SettingsPrompt) =>
    keychainSecrets.setItem(LOGIN_KEY, JSON.stringify(login)),
  read: async (_prompt?: BiometricPrompt) => {
    const stored = await keychainSecrets.getItem(LOGIN_KEY)
    return stored === null ? null : (JSON.parse(stored) as KeychainLogin)
  },
  /** A browser that is full keeps the login for the visit alone. */
  isStored: () => !store.isRefused(LOGIN_KEY),
  hasLostLock: async () => false,
  clear: () => keychainSecrets.removeItem(LOGIN_KEY),
}

/** No page can know who sits at the computer, so the app offers a passcode of its own. */
export const isDeviceSecured = async () => false
