import { Platform } from 'react-native'

/** The one question about the platform that the app asks: in a browser it behaves as on iOS. */
export const isAndroid = Platform.OS === 'android'
