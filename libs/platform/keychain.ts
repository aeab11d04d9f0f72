import * as LocalAuthentication from 'expo-local-authentication'
import * as SecureStore from 'expo-secure-store'
import { Linking } from 'react-native'
import { showDialog } from './dialogs'
import { isAndroid } from './os'

export type KeychainLogin = { username: string; password: string }

/** Texts of the system's biometric prompt; iOS shows the title alone. */
export type BiometricPrompt = { title: string; text?: string }

/** Texts of the dialog that leads to the settings of the phone, where the user has forbidden the app its biometrics. */
export type SettingsPrompt = { title: string; text: string; cancel: string; settings: string }

/** Of a phone that had a lock when the login was stored, and lay safe behind it. */
type StoredLogin = KeychainLogin & { isLocked?: boolean }

const LOGIN_KEY = 'login'

// Secrets stay out of backups, and so on this device.
const OPTIONS = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY }

/** Whether a device passcode or biometrics protect this device. */
export const isDeviceSecured = async () =>
  (await LocalAuthentication.getEnrolledLevelAsync()) !== LocalAuthentication.SecurityLevel.NONE

// The device passcode stands in where biometrics fail or may not be used, so nobody is locked out of a session.
const authenticate = async ({ title, text }: BiometricPrompt) => {
  if (!(await isDeviceSecured())) return
  const result = await LocalAuthentication.authenticateAsync({
    promptMessage: title,
    ...(isAndroid && { promptDescription: text }),
  })
  if (!result.success) throw new Error(`Authentication failed: ${result.error}`)
}

/** The phone has a sensor, but not for this app. */
const areBiometricsForbidden = async () =>
  (await LocalAuthentication.supportedAuthenticationTypesAsync()).length > 0 &&
  !(await LocalAuthentication.hasHardwareAsync())

const offerSettings = async ({ title, text, cancel, settings }: SettingsPrompt) => {
  if (!(await areBiometricsForbidden())) return
  void showDialog({
    title,
    message: text,
    buttons: [
      { text: cancel, style: 'cancel' },
      { text: settings, onPress: () => void Linking.openSettings().catch(() => undefined) },
    ],
  })
}

const readLogin = async () => {
  const stored = await SecureStore.getItemAsync(LOGIN_KEY, OPTIONS)
  return stored === null ? null : (JSON.parse(stored) as StoredLogin)
}

/** The one login entry of the app. */
export const keychainLogin = {
  save: async (login: KeychainLogin, prompt?: SettingsPrompt) => {
    const isLocked = await isDeviceSecured().catch(() => false)
    const stored: StoredLogin = { ...login, isLocked }
    await SecureStore.setItemAsync(LOGIN_KEY, JSON.stringify(stored), OPTIONS)
    if (prompt) offerSettings(prompt).catch(() => undefined)
  },
  /** With a prompt the owner of the device has to be recognised first, or the reading fails. */
  read: async (prompt?: BiometricPrompt): Promise<KeychainLogin | null> => {
    if (prompt) await authenticate(prompt)
    return readLogin()
  },
  /** A phone that can't store the login says so at once. */
  isStored: () => true,
  /** Whether the lock that guarded the login was removed, so that anybody could read it. */
  hasLostLock: async () => !!(await readLogin())?.isLocked && !(await isDeviceSecured()),
  clear: () => SecureStore.deleteItemAsync(LOGIN_KEY, OPTIONS),
}

/** Single secrets beside the login, which are read without a prompt. */
export const keychainSecrets = {
  getItem: (key: string) => SecureStore.getItemAsync(key, OPTIONS),
  setItem: (key: string, value: string) => SecureStore.setItemAsync(key, value, OPTIONS),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key, OPTIONS),
}
