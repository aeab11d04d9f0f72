import { useDeferredValue, useState } from 'react'
import { createCountriesIndex } from '@veltra/app-shared/intl/countries/createCountriesIndex'
import type { DropdownOption } from '@veltra/onboarding/routes'

/** Finds options by parts of their labels. Without a search all are there, in their order. */
export const useSearch = (options: readonly DropdownOption[]) => {
  const [term, setTerm] = useState('')
  // The field goes on taking letters while the list is searched.
  const sought = useDeferredValue(term).trim()
  const index = createCountriesIndex(
    options.map(option => ({ ...option, name: option.label, code: option.value })),
  )
  const found = sought ? index.search(sought).map(({ item }) => item) : options
  return { term, setTerm, found }
}
