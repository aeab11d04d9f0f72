import type { TradesQuery } from '@veltra/api/operations/trades'
import { createAction } from '@veltra/framework/createAction'
import type { GroupedTrades, Trade } from './Trade'

/** Loads the newest trades of the user. */
export const loadTradesHistory = createAction('TRADE_HISTORY/LOAD', (options: TradesQuery = {}) => ({
  ...options,
}))
export const loadMoreTradesHistory = createAction('TRADE_HISTORY/LOAD_MORE')
export const setTradesHistory = createAction('TRADE_HISTORY/SET', (trades: readonly Trade[]) => ({ trades }))
export const setGroupedTradesHistory = createAction(
  'TRADE_HISTORY/SET_GROUPED',
  (groupedTrades: readonly GroupedTrades[]) => ({ groupedTrades }),
)
export const setTradesHistoryByAssetPair = createAction(
  'TRADE_HISTORY/SET_BY_ASSET_PAIR',
  (assetPair: string, trades: readonly Trade[]) => ({ assetPair, trades }),
)
export const setTradesHistoryCount = createAction('TRADE_HISTORY/SET_COUNT', (count?: number) => ({ count }))
