import { getLocales } from 'expo-localization'
import { NativeModules } from 'react-native'
import { isAndroid } from './os'

export type PreferredLocale = { languageTag: string; languageCode: string; countryCode: string | undefined }

/** The user's languages, the preferred one first. */
export const getPreferredLocales = (): PreferredLocale[] =>
  getLocales().map(({ languageTag, languageCode, regionCode }) => ({
    languageTag,
    languageCode: languageCode ?? languageTag.split('-')[0] ?? 'en',
    countryCode: regionCode?.toUpperCase(),
  }))

/** Language tag of the device: "en-US", or the language alone where no region is known. */
export const getDeviceLocale = () => getPreferredLocales()[0]?.languageTag ?? 'en'

/** Upper-case country code of the device's locale settings. */
export const getAppCountry = () => getPreferredLocales()[0]?.countryCode

/** Tells Android which languages the app shows, in order of preference. iOS doesn't ask. */
export const setNativeLocales = (codes: readonly string[]) => {
  if (isAndroid) NativeModules.VeltraIntl?.setLocales(codes.join(','))
}
