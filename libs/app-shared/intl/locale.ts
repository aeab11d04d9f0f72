import { getDeviceLocale } from '@veltra/platform/locale'

const REGION = /^([a-z]{2}|\d{3})$/i

/** Language and region of a locale tag. The region is absent when the tag names none. */
export const splitLocale = (locale: string): [language: string, region: string | undefined] => {
  const [language = '', ...rest] = locale.split(/[-_]/)
  return [language, rest.find(part => REGION.test(part))]
}

export const joinLocale = (language: string, region: string | undefined) =>
  region ? `${language}-${region}` : language

let languageTag: string | undefined

/** The device's preferred locale when the app started: "en-US", or "en" where the device names no region. */
export const getLanguageTag = () => (languageTag ??= getDeviceLocale())
