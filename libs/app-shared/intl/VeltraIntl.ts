import { getDeviceLocale, setNativeLocales } from '@veltra/platform/locale'

/** The device's locale settings. */
export const VeltraIntl = {
  getDeviceLocale,
  /** Languages in order of preference: "de-DE", "de", "en". */
  setNativeOSLocales: setNativeLocales,
}
