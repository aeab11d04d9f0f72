import { device } from '@veltra/platform/device'
import { isAndroid } from '@veltra/platform/os'

const ANDROID_13_API_LEVEL = 33

/** Earlier versions allow notifications without asking. */
export const doesSupportAndroidNotificationPermission = () =>
  isAndroid && (device.androidApiLevel ?? 0) >= ANDROID_13_API_LEVEL
