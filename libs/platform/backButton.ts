import { BackHandler } from 'react-native'
import { isAndroid } from './os'

/** The handler answers true when it has dealt with the press. Returns what ends the listening. */
export const onBackButton = (handler: () => boolean) => {
  if (!isAndroid) return () => undefined
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const exitApp = () => BackHandler.exitApp()
