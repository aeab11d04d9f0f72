import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { futuresOrdersHistorySelector } from '@veltra/futures/history/selectors'
import { futuresTradesSelector } from '@veltra/futures/slice/orders'
import {
  getFutureHistoricalOrderStatus,
  isLatestEvent,
  type FuturesHistoryOrder,
} from '@veltra/futures/symbols/orderHistory'
import { toFuturesOutcome } from '@veltra/futures/trading/outcome'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { getOrderStatus } from '../rows/orderStatus'

/** Decimal texts; what can't be told is absent. */
const readAmounts = ({ filled, limitPrice = '0' }: FuturesHistoryOrder, outcome: OrderOutcome) => {
  if (hasTraded(outcome)) {
    const { amount, cost } = outcome.traded
    return { filled: amount, cost, averagePrice: new NumberValue(cost).divide(amount).toString() }
  }
  // Without its trades nobody knows at which price an order without a limit was filled.
  const isPriceUnknown = Number(filled) > 0 && !Number(limitPrice)
  return {
    filled,
    cost: isPriceUnknown ? undefined : new NumberValue(limitPrice).multiply(filled).toString(),
  }
}

/** What has come of a futures order, by an event of the venue's history and the user's trades. */
export const useFuturesOutcome = (order: FuturesHistoryOrder) => {
  const { t } = useTranslation()
  const trades = useSelector(futuresTradesSelector)
  const isLatest = useSelector((state: RootState) =>
    isLatestEvent(order, futuresOrdersHistorySelector(state)),
  )
  const outcome: OrderOutcome = isLatest
    ? toFuturesOutcome(order, trades)
    : { orderId: order.uid, rest: 'unknown' }
  const amounts = readAmounts(order, outcome)
  const size = new NumberValue(order.quantity).add(order.filled).toString()
  const isTraded = isLatest && Number(amounts.filled) > 0
  // Not rounded: of what has traded hardly or nearly, neither nothing nor all has.
  const percentFill = Math.min(100, (Number(amounts.filled) / Number(size)) * 100)
  return {
    ...amounts,
    isTraded,
    status: isTraded ? getOrderStatus(percentFill, '', t) : getFutureHistoricalOrderStatus(order.event),
  }
}
