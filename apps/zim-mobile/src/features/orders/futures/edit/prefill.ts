import type { FuturesEditOrderForm } from '@veltra/futures/editOrder/state'
import type { FuturesOpenOrder } from '@veltra/futures/symbols/records'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'

const toRecord = (value: number | null | undefined) =>
  value === null || value === undefined ? null : new NumberValue(value).toRecord()

/** The form that describes an open order as it stands. */
export const toEditForm = (order: FuturesOpenOrder): FuturesEditOrderForm => {
  const { type, price, price2, trailingMaxDeviation } = order
  const isAtMarket = type === 'market'
  return {
    symbol: order.instrument,
    side: order.side,
    orderType: type,
    size: toRecord(order.size),
    limitPrice: isAtMarket ? null : toRecord(isTriggerWithLimitPriceOrderType(type) ? price2 : price),
    stopPrice: isAtMarket ? null : toRecord(price),
    trailingStopDeviationUnit: order.trailingUnit,
    trailingStopMaxDeviation: trailingMaxDeviation ? toRecord(trailingMaxDeviation) : null,
  }
}
