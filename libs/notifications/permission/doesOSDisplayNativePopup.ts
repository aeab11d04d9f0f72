import { doesSupportAndroidNotificationPermission } from '@veltra/app-shared/doesSupportAndroidNotificationPermission'
import { isAndroid } from '@veltra/platform/os'

const MOST_REFUSALS = 2

/** Whether the system still asks the user by itself. Android stops after two refusals, and asks only in newer versions. */
export const doesOSDisplayNativePopup = (timesDenied: number) =>
  !isAndroid || (doesSupportAndroidNotificationPermission() && timesDenied < MOST_REFUSALS)
