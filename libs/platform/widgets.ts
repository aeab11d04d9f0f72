import { NativeModules } from 'react-native'
import { logService } from './serviceLog'

/** Writes a value where the home-screen widgets read it: an app group on iOS, shared preferences on Android. */
export const writeWidgetValue = async (group: string, key: string, value: string) => {
  const preferences = NativeModules.SharedGroupPreferences
  if (preferences) await preferences.setItem(key, value, group, { useAndroidSharedPreferences: true })
  else logService('widgets', 'write', { group, name: key, value })
}
