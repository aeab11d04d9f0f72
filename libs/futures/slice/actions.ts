import type { WalletTransferInfo } from '@veltra/api/operations/wallets'
import { createAction } from '@veltra/framework/createAction'
import type { OhlcSummary } from '@veltra/market-data/assetPairDetails/state'
import type { FuturesStatus } from '@veltra/market-data/futuresHealth'
import type { TellCancellation } from '@veltra/order-form/cancellation'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'
import type { FuturesOpenOrder, FuturesTrade, PublicTrade } from '../symbols/records'
import type { ById, FeeSchedule, FundingRate, FuturesErrors } from './state'

export { updateFuturesMarket24hOhlcSummary } from '@veltra/market-data/futures'

/** With `replace` the given entries take the place of all that are held; otherwise they are merged in. */
interface StoreOptions {
  replace?: boolean
}

// The account and its session.

export const getFuturesAccount = createAction('FUTURES/GET_ACCOUNT')
export const setHasFuturesAccount = createAction(
  'FUTURES/SET_HAS_FUTURES_ACCOUNT',
  (hasAccount: boolean) => ({ hasAccount }),
)
export const getFuturesSession = createAction('FUTURES/GET_FUTURES_SESSION')
export const setFuturesError = createAction(
  'FUTURES/SET_FUTURES_ERROR',
  <Key extends keyof FuturesErrors>(errorKey: Key, error?: FuturesErrors[Key]) => ({ errorKey, error }),
)
export const setFuturesSignedIn = createAction('FUTURES/SET_SIGNED_IN', (signedIn: boolean) => ({ signedIn }))
/** Ends the session at the futures venue and begins a new one. */
export const futuresResetSession = createAction('FUTURES/RESET_SESSION')
export const signOutOfFutures = createAction('FUTURES/SIGN_OUT')
export const acceptFuturesTermsAndConditions = createAction('FUTURES/ACCEPT_TERMS_AND_CONDITIONS')

// The user's orders and trades.

export const setOpenOrders = createAction(
  'FUTURES/SET_OPEN_ORDERS',
  (orders: ById<FuturesOpenOrder>, { replace }: StoreOptions = {}) => ({ orders, replace }),
)
export const removeOrders = createAction('FUTURES/REMOVE_ORDERS', (orderIds: readonly string[]) => ({
  orderIds,
}))
export const removeAllOrders = createAction('FUTURES/REMOVE_ALL_ORDERS')
export const setTrades = createAction(
  'FUTURES/SET_TRADES',
  (trades: ById<FuturesTrade>, { replace }: StoreOptions = {}) => ({ trades, replace }),
)
export const cancelFuturesOrders = createAction(
  'FUTURES/CANCEL_ORDERS',
  (orderIds: readonly string[], tell?: TellCancellation) => ({ orderIds, tell }),
)
export const cancelAllFuturesOrder = createAction('FUTURES/CANCEL_ALL_ORDER', (tell?: TellCancellation) => ({
  tell,
}))
export const cancelFuturesOrdersSuccess = createAction('FUTURES/CANCEL_ORDERS_SUCCESS')
export const cancelFuturesOrdersError = createAction('FUTURES/CANCEL_ORDERS_ERROR', (error: string) => ({
  error,
}))

// Markets.

export const fetchFuturesInstruments = createAction('FUTURES/FETCH_INSTRUMENTS')
/** Hands over what the exchange has listed, which is then sorted and stored. */
export const setFuturesInstruments = createAction(
  'FUTURES/SET_INSTRUMENTS',
  (instruments: readonly FuturesInstrument[]) => ({ instruments }),
)
export const storeFuturesInstruments = createAction(
  'FUTURES/STORE_INSTRUMENTS',
  (instruments: readonly FuturesInstrument[]) => ({ instruments }),
)
export const batchPatchFutureInstruments = createAction(
  'FUTURES/BATCH_PATCH_INSTRUMENTS',
  (patches: readonly Pick<FuturesInstrument, 'symbol' | 'postOnly'>[]) => ({ patches }),
)
export const setFuturesTickersReady = createAction('FUTURES/SET_FUTURES_TICKERS_READY')
export const setFuturesStatus = createAction('FUTURES/SET_STATUS', (status: FuturesStatus) => ({ status }))

export const fetchFuturesMarketOhlc = createAction('FUTURES/FETCH_OHLC', (symbol: string) => ({ symbol }))
export const storeFuturesMarketOhlc = createAction(
  'FUTURES/SET_OHLC',
  (symbol: string, ohlc24hSummary: OhlcSummary, ohlc1wSummary: OhlcSummary) => ({
    symbol,
    ohlc24hSummary,
    ohlc1wSummary,
  }),
)
export const updateFuturesMarket1wOhlcSummary = createAction(
  'FUTURES/UPDATE_1W_OHLC',
  (symbol: string, update: Pick<OhlcSummary, 'high' | 'low'>) => ({ symbol, update }),
)

export const subscribeFuturesMarketTrades = createAction(
  'FUTURES/SUBSCRIBE_MARKET_TRADES',
  (symbol: string) => ({ symbol }),
)
export const unsubscribeFuturesMarketTrades = createAction(
  'FUTURES/UNSUBSCRIBE_MARKET_TRADES',
  (symbol: string) => ({ symbol }),
)
export const setMarketTrades = createAction(
  'FUTURES/SET_MARKET_TRADES',
  (marketTrades: ById<readonly PublicTrade[]>) => ({ marketTrades }),
)
/** The newest first, where several came in the same moment. */
export const appendMarketTrade = createAction(
  'FUTURES/APPEND_MARKET_TRADES',
  (productId: string, marketTrade: PublicTrade, ...before: readonly PublicTrade[]) => ({
    productId,
    marketTrade,
    before,
  }),
)

export const fetchFuturesHistoricalFundingRates = createAction(
  'FUTURES/FETCH_FUTURES_FUNDING_RATES',
  (instrument: string) => ({ instrument }),
)
/** Without rates those that are held are forgotten. */
export const setFuturesHistoricalFundingRates = createAction(
  'FUTURES/SET_FUTURES_FUNDING_RATES',
  (instrument: string, fundingRates?: readonly FundingRate[]) => ({ instrument, fundingRates }),
)

// Fees and transfers.

export const fetchFuturesFeeSchedules = createAction('FUTURES/FETCH_FEE_SCHEDULES')
export const fetchFuturesVolumesForFeeSchedules = createAction('FUTURES/FETCH_VOLUMES_FOR_FEE_SCHEDULES')
export const storeFuturesFeeSchedules = createAction(
  'FUTURES/SET_FEE_SCHEDULES',
  (feeSchedules: readonly FeeSchedule[]) => ({ feeSchedules }),
)
export const storeFuturesVolumesForFeeSchedules = createAction(
  'FUTURES/SET_VOLUMES_FOR_FEE_SCHEDULES',
  (volumesForFeeSchedules: ById<number>) => ({ volumesForFeeSchedules }),
)
export const getFuturesTransferInfo = createAction('FUTURES/GET_TRANSFER_INFO')
export const setFuturesTransferInfo = createAction(
  'FUTURES/SET_TRANSFER_INFO',
  (transferInfo: readonly WalletTransferInfo[]) => ({ transferInfo }),
)
