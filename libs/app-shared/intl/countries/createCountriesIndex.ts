import Fuse, { type FuseOptionKey } from 'fuse.js'

export interface Country {
  name: string
  code: string
}

/** Further texts by which a country is found, such as its dialling code. */
export type SearchFields = Readonly<Record<string, (code: string) => string | undefined>>

const getInitials = (name: string) => name.replace(/(\p{L})\p{L}*|[^\p{L}]/gu, '$1')

const KEYS: readonly FuseOptionKey<Country>[] = [
  { name: 'name', weight: 5 },
  { name: 'code', weight: 3 },
  // Many type "USA", which is neither code nor name.
  { name: 'initials', weight: 2, getFn: ({ name, code }) => [getInitials(name), code === 'US' ? 'USA' : ''] },
]

/** Finds countries by parts of their name, also with a slip of the finger. */
export const createCountriesIndex = <Item extends Country>(
  countries: readonly Item[],
  fields: SearchFields = {},
) => {
  let index: Fuse<Item> | undefined
  const createIndex = () => {
    const more = Object.entries(fields).map(([name, getText]) => ({
      name,
      getFn: ({ code }: Country) => getText(code) ?? '',
    }))
    return new Fuse(countries, {
      keys: [...KEYS, ...more],
      // About one wrong letter in three, and words anywhere in a long name.
      threshold: 0.3,
      distance: 300,
      ignoreFieldNorm: true,
      ignoreDiacritics: true,
    })
  }

  return {
    /** The best matches first; none for an empty text. */
    search: (text: string, { limit = countries.length } = {}) => {
      const typed = text.trim()
      if (!typed) return []
      // Most lists are shown without anybody searching them.
      index ??= createIndex()
      return index.search(typed, { limit }).map(({ item }) => ({ item }))
    },
  }
}
