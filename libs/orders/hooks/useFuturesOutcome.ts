import { useTranslation } from 'react-i18next'
import { NumberValue } from '@veltra/framework/NumberValue'
import {
  getFutureHistoricalOrderStatus,
  type FuturesHistoryOrder,
} from '@veltra/futures/symbols/orderHistory'
import { calculatePercentFill } from '@veltra/futures/symbols/transforms'
import { getOrderStatus } from '../rows/orderStatus'
import { useFuturesFills } from './useFuturesFills'

type HistoricOrder = Pick<FuturesHistoryOrder, 'uid' | 'event' | 'quantity' | 'filled' | 'limitPrice'>

/** Decimal texts; what can't be told is absent. */
const readAmounts = (
  { filled, limitPrice = '0' }: HistoricOrder,
  fills: ReturnType<typeof useFuturesFills>,
) => {
  if (!fills) {
    // Without its trades nobody knows at which price an order without a limit was filled.
    const isPriceUnknown = Number(filled) > 0 && !Number(limitPrice)
    return {
      filled,
      cost: isPriceUnknown ? undefined : new NumberValue(limitPrice).multiply(filled).toString(),
    }
  }
  const { volume, cost } = fills
  return { filled: volume.toString(), cost: cost.toString(), averagePrice: cost.divide(volume).toString() }
}

/** What has come of a futures order. The venue's history keeps an order as it was placed; the user's trades tell the rest. */
export const useFuturesOutcome = (order: HistoricOrder) => {
  const { t } = useTranslation()
  const fills = useFuturesFills(order.uid)
  const amounts = readAmounts(order, fills)
  const size = new NumberValue(order.quantity).add(order.filled).toString()
  const status = getFutureHistoricalOrderStatus(order.event)
  const isTraded = order.event === 'OrderPlaced' && !!fills
  // An edit may have made the order larger afterwards.
  const percentFill = Math.min(100, calculatePercentFill(amounts.filled, size))
  return {
    ...amounts,
    status: isTraded ? getOrderStatus(percentFill, status, t) : status,
  }
}
