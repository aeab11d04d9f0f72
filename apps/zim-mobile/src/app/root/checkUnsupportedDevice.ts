import i18next from 'i18next'
import { STORAGE_KEY_UNSUPPORTED_DEVICE_NOTICE_SEEN } from '@veltra/app-shared/storageKeys'
import { buildConfig } from '@veltra/framework/buildConfig'
import { asyncStorageService } from '@veltra/framework/storage'
import { device } from '@veltra/platform/device'
import { showDialog } from '@veltra/platform/dialogs'
import { isAndroid } from '@veltra/platform/os'

const OLDEST_ANDROID_API_LEVEL = 28
const OLDEST_IOS = 13

/** A version that cannot be read counts as supported. */
const isUnsupported = () =>
  isAndroid
    ? (device.androidApiLevel ?? OLDEST_ANDROID_API_LEVEL) < OLDEST_ANDROID_API_LEVEL
    : Number.parseInt(device.systemVersion, 10) < OLDEST_IOS

/** Warns whoever has too old a system, at each start until the user has confirmed it once. */
export const checkUnsupportedDevice = async () => {
  if (buildConfig.E2E_MODE) return
  if (await asyncStorageService.getItem(STORAGE_KEY_UNSUPPORTED_DEVICE_NOTICE_SEEN)) return
  if (!isUnsupported()) return
  const remember = () => asyncStorageService.setItem(STORAGE_KEY_UNSUPPORTED_DEVICE_NOTICE_SEEN, 'true')
  void showDialog({
    title: i18next.t('Shared.warning'),
    message: i18next.t(`StartUpMessages.unsupportedDevices.${isAndroid ? 'android' : 'ios'}`),
    buttons: [{ text: i18next.t('Shared.continue'), onPress: () => void remember() }],
  })
}
