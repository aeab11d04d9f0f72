import { useTranslation } from 'react-i18next'
import { getTranslations } from '../getTranslations'
import { createCountriesIndex, type SearchFields } from './createCountriesIndex'

const NO_EXCLUSIONS: readonly string[] = []

/** Country names in the current language and its alphabetical order, and a search over them. */
export const useCountriesIndex = (fields?: SearchFields, exclusions = NO_EXCLUSIONS) => {
  const { i18n } = useTranslation()
  const { compare } = new Intl.Collator(i18n.language)
  const countries = Object.entries(getTranslations(i18n, 'COUNTRIES'))
    .filter(([code]) => !exclusions.includes(code))
    .map(([code, name]) => ({ code, name: String(name) }))
    .sort((one, other) => compare(one.name, other.name))

  return {
    countries: Object.fromEntries(countries.map(({ code, name }) => [code, name])),
    countriesIndex: createCountriesIndex(countries, fields),
  }
}
