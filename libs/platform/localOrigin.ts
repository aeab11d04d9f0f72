import { Platform } from 'react-native'

const host = Platform.OS === 'android' ? '10.0.2.2' : 'localhost'

/** Where a phone or simulator on this machine finds the sandbox exchange. */
export const localOrigin = `http://${host}:${process.env.EXPO_PUBLIC_SANDBOX_PORT || 8080}`
