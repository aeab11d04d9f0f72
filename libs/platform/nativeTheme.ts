import { NativeModules } from 'react-native'

/** Tells the native side whether the dark theme is in force. */
export const switchDarkTheme = (isDark: boolean) => {
  NativeModules.VeltraLib?.switchDarkTheme(isDark)
}
