import type { BiometricPrompt, KeychainLogin, SettingsPrompt } from './keychain'

const PREFIX = 'veltra/keychain/'
const LOGIN_KEY = 'login'

// A browser has no keychain. The storage of the tab lets a session outlive a reload, and takes its secrets along when
// the tab is closed: on a shared computer nothing stays behind, as it would in the lasting storage.
const memory = new Map<string, string>()

const withTabStorage = <Result>(use: (storage: Storage) => Result, fallback: () => Result) => {
  try {
    return use(sessionStorage)
  } catch {
    return fallback()
  }
}

/** Single secrets beside the login. */
export const keychainSecrets = {
  getItem: async (key: string) =>
    withTabStorage(
      storage => storage.getItem(PREFIX + key),
      () => memory.get(key) ?? null,
    ),
  setItem: async (key: string, value: string) =>
    withTabStorage(
      storage => storage.setItem(PREFIX + key, value),
      () => void memory.set(key, value),
    ),
  removeItem: async (key: string) =>
    withTabStorage(
      storage => storage.removeItem(PREFIX + key),
      () => void memory.delete(key),
    ),
}

/** The one login entry of the app. */
export const keychainLogin = {
  save: (login: KeychainLogin, _prompt?: SettingsPrompt) =>
    keychainSecrets.setItem(LOGIN_KEY, JSON.stringify(login)),
  read: async (_prompt?: BiometricPrompt) => {
    const stored = await keychainSecrets.getItem(LOGIN_KEY)
    return stored === null ? null : (JSON.parse(stored) as KeychainLogin)
  },
  clear: () => keychainSecrets.removeItem(LOGIN_KEY),
}

/** No page can know who sits at the computer, so the app offers a passcode of its own. */
export const isDeviceSecured = async () => false
