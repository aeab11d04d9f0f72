import type { PreferredLocale } from './locale'

const parse = (tag: string): PreferredLocale[] => {
  try {
    // Browsers may name a script between language and region ("zh-Hant-TW"), or no region at all.
    const { language, region } = new Intl.Locale(tag)
    return [
      {
        languageTag: region ? `${language}-${region}` : language,
        languageCode: language,
        countryCode: region,
      },
    ]
  } catch {
    return []
  }
}

/** The user's languages, the preferred one first. */
export const getPreferredLocales = () => (navigator.languages ?? [navigator.language]).flatMap(parse)

/** Language tag of the device: "en-US", or the language alone where no region is known. */
export const getDeviceLocale = () => getPreferredLocales()[0]?.languageTag ?? 'en'

/** Upper-case country code of the device's locale settings. */
export const getAppCountry = () => getPreferredLocales().find(({ countryCode }) => countryCode)?.countryCode

/** Tells the browser which language the page is in, for screen readers and hyphenation. */
export const setNativeLocales = (codes: readonly string[]) => {
  if (codes[0]) document.documentElement.lang = codes[0]
}
