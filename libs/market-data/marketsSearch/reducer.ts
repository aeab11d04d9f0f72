import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createReducer } from '@veltra/framework/createReducer'
import { isListOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { signOut } from '@veltra/framework/signOut'
import type { RootState } from '@veltra/framework/state'
import { setRecentSearchMarkets } from './actions'

export interface MarketsSearchState {
  /** The markets last opened from the search, newest first: pairs by their ids, futures by their symbols. */
  readonly recentSearchMarkets: readonly string[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    marketsSearch: MarketsSearchState & PersistRecord
  }
}

export const INITIAL_STATE: MarketsSearchState = Object.freeze({ recentSearchMarkets: EMPTY_ARRAY })

export const SearchReducer = persistReducer<MarketsSearchState>(
  {
    key: 'MarketsSearch',
    whitelist: ['recentSearchMarkets'],
    kinds: { recentSearchMarkets: isListOf(isText) },
  },
  createReducer<MarketsSearchState>(INITIAL_STATE, on => [
    on(setRecentSearchMarkets, (state, { payload }) => ({ ...state, recentSearchMarkets: payload.markets })),
    on(signOut, () => INITIAL_STATE),
  ]),
)

export const recentSearchMarketsSelector = ({ marketsSearch }: RootState) => marketsSearch.recentSearchMarkets
