import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal'

installExpoGlobalPolyfill()

/** What Expo's packages build on; phones have it in native code. */
export const { NativeModule, SharedObject } = globalThis.expo
