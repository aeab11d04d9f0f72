import type { KeychainLogin, SettingsPrompt } from './keychain'

const PREFIX = 'veltra/keychain/'
const LOGIN_KEY = 'login'

// The tab's own storage survives a reload and ends with the tab; nothing secret is ever left on a shared computer.
const memory = new Map<string, string>()

const read = (key: string) => {
  try {
    return sessionStorage.getItem(PREFIX + key)
  } catch {
    return memory.get(key) ?? null
  }
}

const write = (key: string, value: string) => {
  try {
    sessionStorage.setItem(PREFIX + key, value)
  } catch {
    memory.set(key, value)
  }
}

const remove = (key: string) => {
  memory.delete(key)
  try {
    sessionStorage.removeItem(PREFIX + key)
  } catch {
    // Nothing was stored there.
  }
}

export const saveKeychainLogin = async (login: KeychainLogin, _prompt?: SettingsPrompt) =>
  write(LOGIN_KEY, JSON.stringify(login))

export const readKeychainLogin = async (_options: {
  withBiometrics: boolean
}): Promise<KeychainLogin | null> => {
  const stored = read(LOGIN_KEY)
  return stored ? (JSON.parse(stored) as KeychainLogin) : null
}

export const clearKeychainLogin = async () => remove(LOGIN_KEY)

export const isDeviceSecured = async () => false

export const keychainSecrets = {
  getItem: async (key: string) => read(key),
  setItem: async (key: string, value: string) => write(key, value),
  removeItem: async (key: string) => remove(key),
}
