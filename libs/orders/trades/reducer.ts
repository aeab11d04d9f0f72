import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'
import type { GroupedTrades, Trade } from './Trade'

export interface TradesHistoryState {
  /** Null until they have loaded. */
  readonly tradesHistory: readonly Trade[] | null
  /** By pair id. */
  readonly tradesHistoryByAssetPair: Readonly<Record<string, readonly Trade[]>>
  readonly groupedTradesHistory: readonly GroupedTrades[]
  /** How many there are at the exchange. */
  readonly count: number
}

declare module '@veltra/framework/state' {
  interface RootState {
    tradesHistory: TradesHistoryState
  }
}

const INITIAL_STATE: TradesHistoryState = Object.freeze<TradesHistoryState>({
  tradesHistory: null,
  tradesHistoryByAssetPair: {},
  groupedTradesHistory: [],
  count: 0,
})

export const tradesHistoryReducer = createReducer<TradesHistoryState>(INITIAL_STATE, on => [
  on(actions.setTradesHistory, (state, { payload: { trades } }) => ({ ...state, tradesHistory: trades })),
  on(actions.setGroupedTradesHistory, (state, { payload: { groupedTrades } }) => ({
    ...state,
    groupedTradesHistory: groupedTrades,
  })),
  on(actions.setTradesHistoryByAssetPair, (state, { payload: { assetPair, trades } }) => ({
    ...state,
    tradesHistoryByAssetPair: { ...state.tradesHistoryByAssetPair, [assetPair]: trades },
  })),
  on(actions.setTradesHistoryCount, (state, { payload: { count = 0 } }) => ({ ...state, count })),
])
