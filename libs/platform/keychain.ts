import * as LocalAuthentication from 'expo-local-authentication'
import * as SecureStore from 'expo-secure-store'

export type KeychainLogin = { username: string; password: string }

/** Texts of the notice that leads to the system settings, where biometric access has to be allowed. */
export type SettingsPrompt = { title: string; text: string; cancel: string; settings: string }

const LOGIN_KEY = 'login'

/** The app's one login entry. */
export const saveKeychainLogin = async (login: KeychainLogin, _prompt?: SettingsPrompt) => {
  await SecureStore.setItemAsync(LOGIN_KEY, JSON.stringify(login))
}

export const readKeychainLogin = async (_options: {
  withBiometrics: boolean
}): Promise<KeychainLogin | null> => {
  const stored = await SecureStore.getItemAsync(LOGIN_KEY)
  return stored ? (JSON.parse(stored) as KeychainLogin) : null
}

export const clearKeychainLogin = () => SecureStore.deleteItemAsync(LOGIN_KEY)

/** Whether a device passcode or biometrics protect this device. */
export const isDeviceSecured = async () =>
  (await LocalAuthentication.getEnrolledLevelAsync()) !== LocalAuthentication.SecurityLevel.NONE

/** Single secrets beside the login, never asked for by a prompt. */
export const keychainSecrets = {
  getItem: (key: string) => SecureStore.getItemAsync(key),
  setItem: (key: string, value: string) => SecureStore.setItemAsync(key, value),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
}
