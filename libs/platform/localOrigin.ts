import { Platform } from 'react-native'

/** Where a phone or simulator on this machine finds the sandbox exchange. */
export const localOrigin = Platform.OS === 'android' ? 'http://10.0.2.2:8080' : 'http://localhost:8080'
