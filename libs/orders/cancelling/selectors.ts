import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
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

/** Futures orders are never protected by the second factor. */
export const tfaRequiredToCancelOrderSelector = (state: RootState, { isCancelAll, type }: Cancellation) =>
  type !== 'futures' &&
  (isCancelAll || type === 'spot') &&
  hasTradingTfaForOrderCancellationSelector(state) &&
  hasOpenSpotOrdersSelector(state)
