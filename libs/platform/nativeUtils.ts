import { setBackgroundColorAsync } from 'expo-system-ui'
import { NativeModules } from 'react-native'
import { logService } from './serviceLog'

const { Utils } = NativeModules

/** The app's own native module `Utils`, or what the operating system offers in its place. */
export const nativeUtils = {
  country: String(Utils?.country ?? ''),
  reloadAllWidgets: (): unknown =>
    Utils ? Utils.reloadAllWidgets() : logService('widgets', 'reloadAllWidgets'),
  setWindowBackground: (color: string) => {
    if (Utils) Utils.setWindowBackground(color)
    else setBackgroundColorAsync(color).catch(() => undefined)
  },
}
