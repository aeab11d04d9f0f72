import { anyQuery, operationsOf, shape } from './operationsOf'

const operation = operationsOf('preferences')

interface FavoritePair {
  /** Both common names with a slash: "BTC/USD". */
  instrument: string
}

/** What the account remembers on all its devices. */
export interface AccountPreferences {
  'global.display_currency'?: string
  'global.favorite_pairs'?: Partial<Record<'spot' | 'margin' | 'futures', FavoritePair[]>>
  'global.language'?: string
  /** When the user has accepted which terms: "2024-05-01". */
  'global.terms_acknowledgement'?: Record<string, { dt: string }>
}

type Keys = readonly (keyof AccountPreferences)[]

export const deletePreferences = operation('deletePreferences', 'DELETE /preferences', anyQuery)
export const getPreferences = operation('getPreferences', 'GET /preferences', {
  query: shape<{ keys: Keys }>,
  result: shape<AccountPreferences>,
})
export const updatePreferences = operation('updatePreferences', 'PUT /preferences', {
  payload: shape<AccountPreferences>,
})

export const getAccountPreferencesTyped = async <Key extends keyof AccountPreferences>(
  keys: readonly Key[],
): Promise<Pick<AccountPreferences, Key>> => {
  const { data } = await getPreferences({ query: { keys } })
  return data.result
}
