import i18next from 'i18next'
import { showDialog } from '@veltra/platform/dialogs'
import * as platform from '@veltra/platform/notificationPermission'

/** Opens what the system's settings say of the app. The user learns where else to look when there is no such page. */
export const openNotificationSettings = async () => {
  if (await platform.openNotificationSettings()) return
  void showDialog({
    title: i18next.t('PushNotifications.browserSettings.title'),
    message: i18next.t('PushNotifications.browserSettings.description'),
    cancelable: true,
  })
}
