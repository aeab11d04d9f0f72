import {
  AndroidImportance,
  getPermissionsAsync,
  IosAuthorizationStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications'
import { Linking } from 'react-native'
import { device } from './device'
import { isAndroid } from './os'

/** "denied" says that the system may still ask; "blocked" that only its settings can change the answer. */
export type SystemPermission = 'granted' | 'denied' | 'blocked' | 'unavailable'

const toPermission = ({
  granted,
  canAskAgain,
  ios,
}: Awaited<ReturnType<typeof getPermissionsAsync>>): SystemPermission => {
  if (granted || ios?.status === IosAuthorizationStatus.PROVISIONAL) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

/** A browser's permission is about this browser alone, and tells nothing of the user's phone. */
export const isPermissionOfBrowser: boolean = false

export const getNotificationPermission = async () => toPermission(await getPermissionsAsync())

export const requestNotificationPermission = async () =>
  toPermission(
    await requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } }),
  )

/** Opens what the system's settings say of the app. Resolves to false where there are none. */
export const openNotificationSettings = async () => {
  if (isAndroid) {
    await Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [
      { key: 'android.provider.extra.APP_PACKAGE', value: device.bundleId },
    ])
  } else await Linking.openSettings()
  return true
}

/** Android lists notifications under a name that the app chooses, and asks for no permission before there is one. */
export const nameNotifications = async (name: string) => {
  if (isAndroid) await setNotificationChannelAsync('default', { name, importance: AndroidImportance.HIGH })
}

/** Phones ask above the app, so the return to it tells of the answer. */
export const onNotificationPermission = (_listener: () => void) => () => undefined as void
