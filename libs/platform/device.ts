import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { getItem, setItem } from 'expo-secure-store'
import { errorReporting } from './errorReporting'
import { isAndroid } from './os'
import { createUniqueId } from './uniqueId'

const LOW_END_MEMORY = 3 * 1024 ** 3
const UNIQUE_ID_KEY = 'deviceUniqueId'

let uniqueId: string | undefined

// iOS tells its own identifier only asynchronously, and forgets it when the app is deleted; the keychain does neither.
const readUniqueId = () => {
  if (isAndroid) return Application.getAndroidId()
  const created = createUniqueId()
  try {
    const stored = getItem(UNIQUE_ID_KEY)
    if (stored) return stored
    setItem(UNIQUE_ID_KEY, created)
  } catch (error) {
    // The system may start the app before the phone is unlocked. This run then has a name of its own.
    errorReporting.captureException(error)
  }
  return created
}

export type DeviceInfo = {
  readonly bundleId: string
  readonly version: string
  readonly buildNumber: string
  readonly manufacturer: string
  /** The owner's name for it, or what comes nearest: by it users know their devices in a list. */
  readonly name: string
  /** Model as the user knows it: "iPhone 15". */
  readonly model: string
  /** Model as the maker names it: "iPhone15,4". */
  readonly deviceId: string
  readonly systemName: string
  readonly systemVersion: string
  readonly buildId: string
  readonly androidApiLevel: number | undefined
  readonly isEmulator: boolean
  readonly isLowEnd: boolean
  readonly isTablet: boolean
  /** Names this installation; survives a sign-out. */
  readonly uniqueId: string
}

export const device: DeviceInfo = {
  bundleId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  manufacturer: Device.manufacturer ?? '',
  name: Device.deviceName ?? Device.modelName ?? '',
  model: Device.modelName ?? '',
  deviceId: String(Device.modelId ?? Device.productName ?? ''),
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  buildId: Device.osBuildId ?? '',
  androidApiLevel: Device.platformApiLevel ?? undefined,
  isEmulator: !Device.isDevice,
  isLowEnd: Device.totalMemory !== null && Device.totalMemory < LOW_END_MEMORY,
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
  get uniqueId() {
    return (uniqueId ??= readUniqueId())
  },
}
