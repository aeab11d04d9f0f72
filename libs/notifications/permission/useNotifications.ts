/*
 * Keeps the store's permission up to date for as long as the component that calls the hook is
 * mounted. The same sync runs on mount, when the app becomes active and when the platform signals
 * a change of permission. Beside that, the push token is refreshed at the start where the
 * conditions allow it, and the platform is given the translated name for notifications.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { filter } from 'rxjs'
import { recordError } from '@veltra/app-shared/recordError'
import type { RootState } from '@veltra/framework/state'
import { appState$ } from '@veltra/platform/appState'
import {
  isPermissionOfBrowser,
  nameNotifications,
  onNotificationPermission,
} from '@veltra/platform/notificationPermission'
import { isAndroid } from '@veltra/platform/os'
import { refreshDeviceToken } from '../pushToken'
import { notificationsService } from './NotificationsService'
import { syncSystemNotificationPermissionStatus } from './syncSystemNotificationPermissionStatus'

/** Services that get the token from the system itself wait for it at each start. */
const sendPushTokens = async () => {
  if (isAndroid || isPermissionOfBrowser) return
  if ((await notificationsService.getSystemNotificationsStatus()) === 'ALLOWED') await refreshDeviceToken()
}

/** Keeps the permission in the store in step with the one that the operating system reports. */
export const useNotifications = () => {
  const store = useStore<RootState>()
  const { t } = useTranslation()
  const name = t('PushNotifications.notifications')

  useEffect(() => {
    // Nobody awaits the sync, so its failure is recorded here and the next signal simply tries
    // again.
    const sync = () => void syncSystemNotificationPermissionStatus(store).catch(recordError)
    sync()
    const returns = appState$.pipe(filter(state => state === 'active')).subscribe(sync)
    const stopListening = onNotificationPermission(sync)
    sendPushTokens().catch(recordError)
    return () => {
      returns.unsubscribe()
      stopListening()
    }
  }, [store])

  // Kept apart from the sync, so a new translation renames the notifications without subscribing
  // anew.
  useEffect(() => {
    nameNotifications(name).catch(recordError)
  }, [name])
}
