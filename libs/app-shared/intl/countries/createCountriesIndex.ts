import { matchSorter, rankings } from 'match-sorter'

export interface Country {
  name: string
  code: string
}

/** Further texts by which a country is found, such as its dialling code. */
export type SearchFields = Readonly<Record<string, (code: string) => string | undefined>>

/** Finds countries by parts of their name. Only when nothing holds what was typed, letters may be missing. */
export const createCountriesIndex = <Item extends Country>(
  countries: readonly Item[],
  fields: SearchFields = {},
) => {
  const keys = [
    ({ name }: Country) => name,
    // "us" means the United States rather than Austria, and "ch" China rather than Switzerland.
    { key: ({ code }: Country) => code, maxRanking: rankings.WORD_STARTS_WITH },
    ...Object.values(fields).map(getText => ({ key: ({ code }: Country) => getText(code) ?? '' })),
  ]
  const rank = (text: string, threshold: 1 | 2) => matchSorter(countries, text, { keys, threshold })

  return {
    /** The best matches first; none for an empty text. */
    search: (text: string, { limit = countries.length } = {}) => {
      const typed = text.trim()
      if (!typed) return []
      const exact = rank(typed, rankings.ACRONYM)
      const found = exact.length > 0 ? exact : rank(typed, rankings.MATCHES)
      return found.slice(0, limit).map(item => ({ item }))
    },
  }
}
