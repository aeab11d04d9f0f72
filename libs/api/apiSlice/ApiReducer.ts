import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { storeAssetPairsInfo, type AssetPairInfo } from './actions/assetPairs'
import { setApiError } from './actions/error'
import { signalPortfolioDetailInitialized, signalPortfolioSummaryInitialized } from './actions/portfolio'
import { updateFromWebSockets, type RecentTrade } from './actions/recentTrades'
import { markAllRequiringUpdate, markRequiringUpdate, type RefreshMarks } from './actions/refresh'
import { signalTickersInitialized } from './actions/tickers'

export const MAX_RECENT_TRADES_ITEMS = 15

const marks = (value: boolean): RefreshMarks => ({
  openOrders: value,
  openPositions: value,
  closedPositions: value,
  tradesHistory: value,
  balances: value,
  tradeBalances: value,
  tradeVolume: value,
})

export interface ApiState {
  readonly tickersHasBeenInitialized: boolean
  readonly portfolioSummaryHasBeenInitialized: boolean
  readonly portfolioDetailHasBeenInitialized: boolean
  readonly assetPairsInfo: Readonly<Record<string, AssetPairInfo>>
  /** Newest first, of the pair that was updated last. */
  readonly recentTrades: Readonly<Record<string, readonly RecentTrade[]>>
  /** The last message of each context. */
  readonly apiErrors: Readonly<Record<string, string>>
  readonly dataRequiringUpdate: RefreshMarks
  /** Orders and allocations that the exchange has accepted; it survives a sign-out. */
  readonly successfulCreateOrders: number
}

declare module '@veltra/framework/state' {
  interface RootState {
    api: ApiState & PersistRecord
  }
}

export const INITIAL_STATE: ApiState = Object.freeze({
  tickersHasBeenInitialized: false,
  portfolioSummaryHasBeenInitialized: false,
  portfolioDetailHasBeenInitialized: false,
  assetPairsInfo: Object.freeze({}),
  recentTrades: Object.freeze({}),
  apiErrors: Object.freeze({}),
  dataRequiringUpdate: Object.freeze(marks(false)),
  successfulCreateOrders: 0,
})

// The authentication package's own action: that package builds on this one.
const signOut = createAction('AUTH/SIGN_OUT')

const reducer = createReducer(INITIAL_STATE, on => [
  on(signalTickersInitialized, state => ({ ...state, tickersHasBeenInitialized: true })),
  on(signalPortfolioSummaryInitialized, state => ({ ...state, portfolioSummaryHasBeenInitialized: true })),
  on(signalPortfolioDetailInitialized, state => ({ ...state, portfolioDetailHasBeenInitialized: true })),

  on(storeAssetPairsInfo, (state, { payload }) => ({
    ...state,
    assetPairsInfo: { ...state.assetPairsInfo, ...payload.assetPairs },
  })),
  on(updateFromWebSockets, (state, { payload: { trades, base, quote } }) => {
    const pair = `${base}/${quote}`
    const all = [...trades, ...(state.recentTrades[pair] ?? [])]
    return { ...state, recentTrades: { [pair]: all.slice(0, MAX_RECENT_TRADES_ITEMS) } }
  }),

  on(markAllRequiringUpdate, state => ({ ...state, dataRequiringUpdate: marks(true) })),
  on(markRequiringUpdate, (state, { payload }) => ({
    ...state,
    dataRequiringUpdate: { ...state.dataRequiringUpdate, ...payload.dataTypes },
  })),
  on(setApiError, (state, { payload: { context, error } }) => {
    const { [context]: _previous, ...others } = state.apiErrors
    return { ...state, apiErrors: error ? { ...others, [context]: error.message } : others }
  }),

  on(signOut, state => ({
    ...state,
    apiErrors: INITIAL_STATE.apiErrors,
    dataRequiringUpdate: INITIAL_STATE.dataRequiringUpdate,
  })),
])

export const ApiReducer = persistReducer<ApiState>(
  { key: 'ApiReducer', whitelist: ['successfulCreateOrders'], timeout: 20_000 },
  reducer,
)
