import { createAction } from '@veltra/framework/createAction'

export const SET_RECENT_SEARCH_MARKETS = 'MARKETS_SEARCH/SET_RECENT_SEARCH_MARKETS'
export const REQUEST_RECENT_SEARCH_MARKETS_UPDATE = 'MARKETS_SEARCH/REQUEST_RECENT_SEARCH_MARKETS_UPDATE'

export const setRecentSearchMarkets = createAction(
  SET_RECENT_SEARCH_MARKETS,
  (markets: readonly string[]) => ({ markets }),
)

/** Remembers the market that was just opened from the search, in front of the others. */
export const requestRecentSearchMarketsUpdate = createAction(
  REQUEST_RECENT_SEARCH_MARKETS_UPDATE,
  (recentMarket: string, maxRecentCount: number) => ({ recentMarket, maxRecentCount }),
)
