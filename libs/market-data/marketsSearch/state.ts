import { toCome } from '@veltra/framework/toCome'
import { EMPTY_ARRAY } from '../collections'
import { createFieldReader } from '../createFieldReader'

export interface MarketsSearchState {
  /** The markets last opened from the search, newest first: pairs by their ids, futures by their symbols. */
  readonly recentSearchMarkets: readonly string[]
}

export const INITIAL_STATE: MarketsSearchState = Object.freeze({ recentSearchMarkets: EMPTY_ARRAY })

export const recentSearchMarketsSelector = toCome(
  'The slice marketsSearch',
  createFieldReader('marketsSearch', INITIAL_STATE),
)('recentSearchMarkets')
