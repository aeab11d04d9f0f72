/*
 * Asks the system for the permission to notify, or opens the settings where its popup won't show,
 * and translates the answer. A request also records how often the user has denied, which later
 * translations of a denied permission depend on.
 */
import * as platform from '@veltra/platform/notificationPermission'
import type { NotificationPermission } from './actions'
import { doesOSDisplayNativePopup } from './doesOSDisplayNativePopup'
import { openNotificationSettings } from './openNotificationSettings'

type System = Pick<typeof platform, 'getNotificationPermission' | 'requestNotificationPermission'>

/** Puts the system's answers into the app's words. */
export class NotificationsService {
  private timesDeniedNativeNotificationPermission = 0

  constructor(
    private readonly system: System = platform,
    private readonly openSettings: () => Promise<void> = openNotificationSettings,
  ) {}

  async requestNotificationsPermission(timesDenied: number): Promise<NotificationPermission> {
    const current = await this.system.getNotificationPermission()
    // Has to be stored before the conversions below, which read it.
    this.timesDeniedNativeNotificationPermission = timesDenied
    if (current === 'granted') return 'ALLOWED'
    // Only a denied permission whose popup can still show goes on to the system's request.
    if (current !== 'denied' || !doesOSDisplayNativePopup(timesDenied)) {
      // What the user changes there is seen on the return to the app.
      await this.openSettings()
      // This is the status from before the settings opened.
      return this.convertNotificationPermissionToStatus(current)
    }
    return this.convertNotificationPermissionToStatus(await this.system.requestNotificationPermission())
  }

  convertNotificationPermissionToStatus(permission: platform.SystemPermission): NotificationPermission {
    if (permission === 'granted') return 'ALLOWED'
    if (permission === 'unavailable') return 'NOT_SET'
    // Denied means NOT_SET while the popup can still show, and BLOCKED after that.
    const mayAskAgain =
      permission === 'denied' && doesOSDisplayNativePopup(this.timesDeniedNativeNotificationPermission)
    return mayAskAgain ? 'NOT_SET' : 'BLOCKED'
  }

  async getSystemNotificationsStatus() {
    // Until a request has been made, this counts with 0 denials.
    return this.convertNotificationPermissionToStatus(await this.system.getNotificationPermission())
  }
}

export const notificationsService = new NotificationsService()
