import { getDeviceLocale } from '@veltra/platform/locale'

const REGION = /^([a-z]{2}|\d{3})$/i

/** Language and region of a locale tag. The region is absent when the tag names none. */
export const splitLocale = (locale: string): [language: string, region: string | undefined] => {
  const [language = '', ...rest] = locale.split(/[-_]/)
  return [language, rest.find(part => REGION.test(part))]
}

/** Accounts remember "de-at"; all else expects "de-AT". */
export const joinLocale = (language: string, region: string | undefined) =>
  region ? `${language}-${region.toUpperCase()}` : language

let languageTag: string | undefined

/** The device's preferred locale when the app started: "en-US", or "en" where the device names no region. */
export const getLanguageTag = () => (languageTag ??= getDeviceLocale())

const HOME_REGIONS: Readonly<Record<string, string>> = {
  en: 'US',
  fr: 'FR',
  es: 'ES',
  it: 'IT',
  pt: 'BR',
  de: 'DE',
  nl: 'NL',
  ru: 'RU',
  uk: 'UA',
  fil: 'PH',
  tr: 'TR',
  zh: 'CN',
  vi: 'VN',
}

/** The locale by which an account remembers a language: "de-DE" for "de" and for "de-AT". */
export const getLocaleByLangTag = (tag: string) => {
  const [language] = splitLocale(tag)
  return joinLocale(language, HOME_REGIONS[language])
}
