import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer } from '@veltra/framework/persist'
import * as actions from './actions'
import type { FuturesHistoryState } from './state'

const INITIAL_STATE: FuturesHistoryState = Object.freeze<FuturesHistoryState>({
  orders: null,
  groupedOrders: null,
  lastContinuationToken: null,
  accountLog: {},
})

const reducer = createReducer<FuturesHistoryState>(INITIAL_STATE, on => [
  on(actions.setFuturesOrdersHistory, (state, { payload: { ordersHistory = null } }) => ({
    ...state,
    orders: ordersHistory,
  })),
  on(actions.setLastContinuationToken, (state, { payload }) => ({
    ...state,
    lastContinuationToken: payload.continuationToken,
  })),
  on(actions.setGroupedFuturesOrdersHistory, (state, { payload: { groupedOrders = null } }) => ({
    ...state,
    groupedOrders,
  })),
  // Entries that another filter let through would be taken for those of the new one.
  on(actions.setFuturesHistoryTypeFilter, (state, { payload: { type } }) =>
    type === state.historyTypeFilter ? state : { ...state, historyTypeFilter: type, accountLog: {} },
  ),
  on(actions.setFuturesAccountLog, (state, { payload: { logs, assetName, loadedMore } }) => {
    const before = loadedMore ? (state.accountLog[assetName]?.logs ?? []) : []
    const pages = { logs: [...before, ...logs], canLoadMore: logs.length > 0 }
    return { ...state, accountLog: { ...state.accountLog, [assetName]: pages } }
  }),
])

export const futuresHistoryReducer = persistReducer<FuturesHistoryState>(
  { key: 'FuturesHistoryReducer', whitelist: [] },
  reducer,
)
