import {
  openOrdersWebSocketsHaveLoadedSelector,
  spotOpenOrdersSelector,
} from '@veltra/api/apiSlice/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  futuresOpenOrdersCollectionSelector,
  isFuturesOrderCancellingSelector,
} from '@veltra/futures/slice/orders'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import { hasTradingTfaForOrderCancellationSelector } from '@veltra/user-account/tradingProtection'
import { GetFormattedOpenOrder, hasOpenSpotOrdersSelector } from '../openOrders/selectors'
import type { OpenOrder } from '../order'
import { cancelAllOrders, cancelOrders } from './actions'

export const isSpotOrderCancellingSelector = (state: RootState) =>
  loadingActionSelector(state, cancelOrders.type) || loadingActionSelector(state, cancelAllOrders.type)
export const isOrderCancellingSelector = (state: RootState) =>
  isSpotOrderCancellingSelector(state) || isFuturesOrderCancellingSelector(state)

interface OrderParams {
  orderId: string
}

export const isOrderFuturesOrderSelector = (state: RootState, { orderId }: OrderParams) =>
  !!futuresOpenOrdersCollectionSelector(state)?.[orderId]

/** An open order of either kind. */
export const openOrderSelector = (state: RootState, { orderId }: OrderParams): OpenOrder | null =>
  spotOpenOrdersSelector(state)?.[orderId]
    ? GetFormattedOpenOrder(state, { orderId })
    : (futuresOpenOrdersCollectionSelector(state)?.[orderId] ?? null)

interface Cancellation {
  isCancelAll: boolean
  type?: TradeType
}

/** Before they are known, there may be some. */
export const mayHaveSpotOrdersSelector = (state: RootState) =>
  hasOpenSpotOrdersSelector(state) ||
  (isAuthenticatedSelector(state) && !openOrdersWebSocketsHaveLoadedSelector(state))

/** Futures orders are never protected by the second factor. */
export const tfaRequiredToCancelOrderSelector = (state: RootState, { isCancelAll, type }: Cancellation) =>
  type !== 'futures' &&
  (isCancelAll || type === 'spot') &&
  hasTradingTfaForOrderCancellationSelector(state) &&
  mayHaveSpotOrdersSelector(state)
