/*
 * Combines the cases of the API state into one reducer and wraps it so that a small part outlives
 * a restart. Balance, order and override cases come from lists of their own; the rest stand here.
 * Cases return a new object that copies the fields they don't touch. Marks in the state tell which
 * data is stale: refresh actions and a change of quote set them, and storing fresh data clears
 * them.
 */
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer } from '@veltra/framework/persist'
import { storeAssetPairsInfo } from './actions/assetPairs'
import { setApiError } from './actions/error'
import { signalPortfolioDetailInitialized, signalPortfolioSummaryInitialized } from './actions/portfolio'
import { updateFromWebSockets } from './actions/recentTrades'
import { markAllRequiringUpdate, markRequiringUpdate } from './actions/refresh'
import { signalTickersInitialized } from './actions/tickers'
import { balanceCases } from './balanceCases'
import { mergeDeep } from './mergeDeep'
import { orderCases } from './orderCases'
import { overrideCases } from './overrideCases'
import { createOverrideStorage } from './overrideStorage'
import { createMarks, INITIAL_STATE, USER_STATE, type ApiState } from './state'

export const MAX_RECENT_TRADES_ITEMS = 15

// Actions of packages that build on this one.
const signOut = createAction('AUTH/SIGN_OUT')
/**
 * Trade balances depend on the quote, so a new one marks them as stale and leaves the other marks
 * alone.
 */
const setQuote = createAction('APP_SHARED/SET_QUOTE')

const reducer = createReducer<ApiState>(INITIAL_STATE, on => [
  on(signalTickersInitialized, state => ({ ...state, tickersHasBeenInitialized: true })),
  on(signalPortfolioSummaryInitialized, state => ({ ...state, portfolioSummaryHasBeenInitialized: true })),
  on(signalPortfolioDetailInitialized, state => ({ ...state, portfolioDetailHasBeenInitialized: true })),

  on(storeAssetPairsInfo, (state, { payload }) => ({
    ...state,
    assetPairsInfo: mergeDeep(state.assetPairsInfo, payload.assetPairs),
  })),
  on(updateFromWebSockets, (state, { payload: { trades, base, quote } }) => {
    // The new record holds this key alone, such as "XBT/USD", so trades of a pair shown before
    // don't pile up.
    const pair = `${base}/${quote}`
    const all = [...trades, ...(state.recentTrades[pair] ?? [])]
    return { ...state, recentTrades: { [pair]: all.slice(0, MAX_RECENT_TRADES_ITEMS) } }
  }),

  ...balanceCases,
  ...orderCases,
  ...overrideCases,

  on(markAllRequiringUpdate, state => ({ ...state, dataRequiringUpdate: createMarks(true) })),
  on(markRequiringUpdate, (state, { payload }) => ({
    ...state,
    dataRequiringUpdate: { ...state.dataRequiringUpdate, ...payload.dataTypes },
  })),
  on(setQuote, state => ({
    ...state,
    dataRequiringUpdate: { ...state.dataRequiringUpdate, tradeBalances: true },
  })),
  on(setApiError, (state, { payload: { context, error } }) => {
    // Takes the context's earlier error out first. Without a new error, the remaining ones are the
    // result, so no key with an undefined value stays behind.
    const { [context]: _previous, ...others } = state.apiErrors
    return { ...state, apiErrors: error ? { ...others, [context]: error.message } : others }
  }),

  on(signOut, state => ({ ...state, ...USER_STATE })),
])

/**
 * Only the whitelisted fields are kept; balances, orders and errors have to be loaded anew.
 */
export const ApiReducer = persistReducer<ApiState>(
  {
    key: 'ApiReducer',
    whitelist: ['override', 'successfulCreateOrders'],
    storage: createOverrideStorage(),
  },
  reducer,
)
