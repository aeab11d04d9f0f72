import { omit } from 'es-toolkit/object'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { hasFields, isFlag, isListOf, isNumber, isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import type { OhlcSummary } from '@veltra/market-data/assetPairDetails/state'
import * as actions from './actions'
import type { ById, FuturesErrors, FuturesState } from './state'

const MOST_MARKET_TRADES = 100

const NO_ERRORS: FuturesErrors = Object.freeze({ futuresSignIn: null, cancelOrders: null, websocket: null })

/** What belongs to the user's session at the venue. */
const SIGNED_OUT = Object.freeze({
  hasFuturesAccount: null,
  isFuturesSignedIn: false,
  openOrders: null,
  trades: null,
  transferInfo: undefined,
  errors: NO_ERRORS,
})

const INITIAL_STATE: FuturesState = Object.freeze<FuturesState>({
  ...SIGNED_OUT,
  futuresTickersReady: false,
  instruments: null,
  ohlc24hSummary: {},
  ohlc1wSummary: {},
  feeSchedules: [],
  volumesForFeeSchedules: null,
  marketTrades: {},
  status: {
    auth: 'operational',
    chart: 'operational',
    trade: 'operational',
    tradeWebsocket: 'operational',
  },
})

/** What arrives after the sign-out was the last user's. */
const whileSignedIn = (state: FuturesState, change: Partial<FuturesState>): FuturesState =>
  state.isFuturesSignedIn ? { ...state, ...change } : state

const setError = (state: FuturesState, change: Partial<FuturesErrors>): FuturesState => ({
  ...state,
  errors: { ...state.errors, ...change },
})

const widen = (
  summaries: ById<OhlcSummary>,
  { symbol, update }: { symbol: string; update: Pick<OhlcSummary, 'high' | 'low'> },
) => {
  const known = summaries[symbol]
  if (!known) return summaries
  const range = { high: update.high || known.high, low: update.low || known.low }
  return { ...summaries, [symbol]: { ...known, ...range } }
}

const reducer = createReducer<FuturesState>(INITIAL_STATE, on => [
  on(actions.setHasFuturesAccount, (state, { payload }) => ({
    ...state,
    hasFuturesAccount: payload.hasAccount,
  })),
  on(actions.setFuturesError, (state, { payload: { errorKey, error } }) =>
    setError(state, { [errorKey]: error }),
  ),
  on(actions.setFuturesSignedIn, (state, { payload }) => ({
    ...state,
    isFuturesSignedIn: payload.signedIn,
    hasFuturesAccount: true,
  })),
  on(actions.signOutOfFutures, state => ({ ...state, ...SIGNED_OUT })),
  // The same user gets another session in a moment: what is known of them stays until then.
  on(actions.futuresResetSession, state => ({ ...state, isFuturesSignedIn: false, errors: NO_ERRORS })),

  on(actions.setOpenOrders, (state, { payload: { orders, replace } }) =>
    whileSignedIn(state, { openOrders: replace ? orders : { ...state.openOrders, ...orders } }),
  ),
  on(actions.removeOrders, (state, { payload }) => ({
    ...state,
    openOrders: omit(state.openOrders ?? {}, [...payload.orderIds]),
  })),
  on(actions.removeAllOrders, state => ({ ...state, openOrders: {} })),
  on(actions.setTrades, (state, { payload: { trades, replace } }) =>
    whileSignedIn(state, { trades: replace ? trades : { ...state.trades, ...trades } }),
  ),
  on(actions.cancelFuturesOrdersSuccess, state => setError(state, { cancelOrders: null })),
  on(actions.cancelFuturesOrdersError, (state, { payload }) =>
    setError(state, { cancelOrders: payload.error }),
  ),

  on(actions.storeFuturesInstruments, storePayload),
  on(actions.batchPatchFutureInstruments, (state, { payload }) => {
    if (!state.instruments) return state
    const patches = new Map(payload.patches.map(patch => [patch.symbol, patch]))
    const instruments = state.instruments.map(instrument => {
      const patch = patches.get(instrument.symbol)
      return patch ? { ...instrument, ...patch } : instrument
    })
    return { ...state, instruments }
  }),
  on(actions.setFuturesTickersReady, state => ({ ...state, futuresTickersReady: true })),
  on(actions.setFuturesStatus, storePayload),
  on(actions.storeFuturesMarketOhlc, (state, { payload: { symbol, ohlc24hSummary, ohlc1wSummary } }) => ({
    ...state,
    ohlc24hSummary: { ...state.ohlc24hSummary, [symbol]: ohlc24hSummary },
    ohlc1wSummary: { ...state.ohlc1wSummary, [symbol]: ohlc1wSummary },
  })),
  on(actions.updateFuturesMarket24hOhlcSummary, (state, { payload }) => ({
    ...state,
    ohlc24hSummary: widen(state.ohlc24hSummary, payload),
  })),
  on(actions.updateFuturesMarket1wOhlcSummary, (state, { payload }) => ({
    ...state,
    ohlc1wSummary: widen(state.ohlc1wSummary, payload),
  })),
  on(actions.setMarketTrades, storePayload),
  on(actions.appendMarketTrade, (state, { payload: { productId, marketTrade, before } }) => {
    const trades = [marketTrade, ...before, ...(state.marketTrades[productId] ?? [])]
    const latest = trades.slice(0, MOST_MARKET_TRADES)
    return { ...state, marketTrades: { ...state.marketTrades, [productId]: latest } }
  }),
  on(actions.setFuturesHistoricalFundingRates, (state, { payload }) => ({
    ...state,
    futuresHistoricalFundingRates: payload.fundingRates,
  })),

  on(actions.storeFuturesFeeSchedules, storePayload),
  on(actions.storeFuturesVolumesForFeeSchedules, storePayload),
  on(actions.setFuturesTransferInfo, (state, { payload }) => whileSignedIn(state, payload)),
])

const isInstrument = hasFields({
  symbol: isText,
  pair: isText,
  marketDescription: isText,
  perpetual: isFlag,
  priceDecimals: isNumber,
  quantityDecimals: isNumber,
  volumeInQuoteDecimals: isNumber,
})

export const futuresReducer = persistReducer<FuturesState>(
  {
    key: 'FuturesReducer',
    whitelist: ['instruments'],
    kinds: { instruments: isOptional(isListOf(isInstrument)) },
  },
  reducer,
)
