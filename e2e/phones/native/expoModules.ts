import { randomFillSync } from 'node:crypto'
import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal'

installExpoGlobalPolyfill()

const secrets = new Map<string, string>()

/** What Expo's packages ask of their native side, by the name of the module. */
const MODULES: Readonly<Record<string, object>> = {
  ExpoCrypto: { getRandomValues: randomFillSync },
  ExpoLocalAuthentication: { getEnrolledLevelAsync: async () => 0 },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }] },
  ExpoSecureStore: {
    getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
    setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  },
  ExponentAccelerometer: { setUpdateInterval: () => undefined },
}

const { NativeModule, SharedObject } = globalThis.expo

/** What nothing is known of can be loaded, and its commands succeed without an answer. */
const guess = (name: string) => {
  if (name.endsWith('Async')) return async () => undefined
  return /^[A-Z][a-z]/.test(name) ? class extends SharedObject {} : undefined
}

const createModule = (name: string) =>
  new Proxy(Object.assign(new NativeModule(), MODULES[name]), {
    get: (module, key) => Reflect.get(module, key) ?? guess(String(key)),
  })

globalThis.expo.modules = new Proxy<Record<string, object>>(
  {},
  { get: (modules, name: string) => (modules[name] ??= createModule(name)) },
)
