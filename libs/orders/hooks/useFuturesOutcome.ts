import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import { futuresTradesSelector } from '@veltra/futures/slice/orders'
import type { FuturesTrade } from '@veltra/futures/symbols/records'
import {
  getFutureHistoricalOrderStatus,
  type FuturesHistoryOrder,
} from '@veltra/futures/symbols/orderHistory'
import { calculatePercentFill } from '@veltra/futures/symbols/transforms'
import { getOrderStatus } from '../rows/orderStatus'

type HistoricOrder = Pick<FuturesHistoryOrder, 'uid' | 'event' | 'quantity' | 'filled' | 'limitPrice'>

const sum = (amounts: readonly string[]) =>
  amounts.reduce((total, amount) => total.add(amount), new NumberValue(0))

/** Decimal texts; what can't be told is absent. */
const readAmounts = ({ filled, limitPrice = '0' }: HistoricOrder, fills: readonly FuturesTrade[]) => {
  if (fills.length === 0) {
    // Without its trades nobody knows at which price an order without a limit was filled.
    const isPriceUnknown = Number(filled) > 0 && !Number(limitPrice)
    return {
      filled,
      cost: isPriceUnknown ? undefined : new NumberValue(limitPrice).multiply(filled).toString(),
    }
  }
  const volume = sum(fills.map(fill => fill.volume))
  const cost = sum(fills.map(fill => fill.cost))
  return { filled: volume.toString(), cost: cost.toString(), averagePrice: cost.divide(volume).toString() }
}

/** What has come of a futures order. The venue's history keeps an order as it was placed; the user's trades tell the rest. */
export const useFuturesOutcome = (order: HistoricOrder) => {
  const { t } = useTranslation()
  const trades = useSelector(futuresTradesSelector)
  const fills = trades.filter(trade => trade.order_transaction_id === order.uid)
  const amounts = readAmounts(order, fills)
  const size = new NumberValue(order.quantity).add(order.filled).toString()
  const status = getFutureHistoricalOrderStatus(order.event)
  const isTraded = order.event === 'OrderPlaced' && fills.length > 0
  // An edit may have made the order larger afterwards.
  const percentFill = Math.min(100, calculatePercentFill(amounts.filled, size))
  return {
    ...amounts,
    status: isTraded ? getOrderStatus(percentFill, status, t) : status,
  }
}
