import { omit } from 'es-toolkit/object'
import type { OrderSide } from '@veltra/api/enumerations'
import { isStopLossOrderType, isTakeProfitOrderType } from '@veltra/app-shared/utils/orders'
import type { FuturesOrderType, TrailingStopUnit, TriggerSignal } from '../symbols/records'
import { toSentDeviation, toSentPrice, toSentSize } from './decimals'
import type { FuturesOrderForm } from './state'

/** The exchange's own names of the types. */
export type SentOrderType = 'market' | 'limit' | 'post' | 'ioc' | 'stop' | 'take_profit' | 'trailing_stop'

export interface NewFuturesOrder {
  symbol: string
  orderType: SentOrderType
  side: OrderSide
  size: number
  reduceOnly: boolean
  cliOrdId?: string
  limitPrice?: number | null
  stopPrice?: number | null
  triggerSignal?: TriggerSignal
  trailingStopMaxDeviation?: number | null
  trailingStopDeviationUnit?: TrailingStopUnit
}

/** Only a limit order can wait without taking, and that choice wins. */
export const transformOrderType = (
  orderType: FuturesOrderType,
  ioc: boolean,
  postOnly: boolean,
): SentOrderType => {
  if (orderType === 'limit' && postOnly) return 'post'
  if (ioc) return 'ioc'
  if (orderType === 'trailing-stop') return 'trailing_stop'
  if (isStopLossOrderType(orderType)) return 'stop'
  if (isTakeProfitOrderType(orderType)) return 'take_profit'
  return orderType as 'market' | 'limit'
}

const TRAILING = ['trailingStopDeviationUnit', 'trailingStopMaxDeviation'] as const
const ALL_PRICES = ['stopPrice', 'limitPrice'] as const

const UNUSED: Readonly<Record<FuturesOrderType, readonly (keyof NewFuturesOrder)[]>> = {
  limit: ['stopPrice', 'triggerSignal', ...TRAILING],
  market: [...ALL_PRICES, 'triggerSignal', ...TRAILING],
  'stop-loss': ['limitPrice', ...TRAILING],
  'take-profit': ['limitPrice', ...TRAILING],
  'stop-loss-limit': TRAILING,
  'take-profit-limit': TRAILING,
  'trailing-stop': ALL_PRICES,
}

/** The order that a form stands for, as it is sent. */
export const cleanSendOrderPayload = (
  symbol: string,
  form: FuturesOrderForm,
  quantityDecimals: number,
  priceDecimals: number,
): NewFuturesOrder => {
  const { orderType, trailingStopDeviationUnit: unit } = form
  const order: NewFuturesOrder = {
    symbol,
    orderType: transformOrderType(orderType, form.ioc, form.postOnly),
    side: form.side,
    reduceOnly: form.reduceOnly,
    triggerSignal: form.triggerSignal,
    trailingStopDeviationUnit: unit,
    size: toSentSize(form.size, quantityDecimals),
    limitPrice: toSentPrice(form.limitPrice, priceDecimals),
    stopPrice: toSentPrice(form.stopPrice, priceDecimals),
    trailingStopMaxDeviation: toSentDeviation(form.trailingStopMaxDeviation, unit, priceDecimals),
  }
  return omit(order, [...UNUSED[orderType]]) as NewFuturesOrder
}
