import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useCountriesIndex } from './useCountriesIndex'

export interface CountryInputProps {
  /** Nothing, or null, while no country is chosen. */
  countryCode?: string | null
  exclusions?: readonly string[]
  onChange: (countryCode: string | null) => void
}

const MOST_OPTIONS = 10

/** What a text field with a list of options needs to let the user find a country by typing. */
export const useCountryInput = ({ countryCode, exclusions, onChange }: CountryInputProps) => {
  const { i18n } = useTranslation()
  const { countries, countriesIndex } = useCountriesIndex(undefined, exclusions)
  const [text, setText] = useState('')
  const results = countryCode ? [] : countriesIndex.search(text, { limit: MOST_OPTIONS })

  const onChangeText = (typed: string) => {
    setText(typed)
    const best = countriesIndex.search(typed, { limit: 1 })[0]?.item
    const { compare } = new Intl.Collator(i18n.language, { sensitivity: 'base' })
    // Who types a whole name need not pick it from the list.
    if (best && compare(best.name, typed) === 0) onChange(best.code)
    else if (countryCode !== null) onChange(null)
  }

  return {
    value: (countryCode && countries[countryCode]) || text,
    options: results.map(({ item }) => ({ label: item.name, value: item.code })),
    onChangeText,
    onSelect: onChange,
    autoCorrect: false,
    spellCheck: false,
    textContentType: 'countryName',
  } as const
}
