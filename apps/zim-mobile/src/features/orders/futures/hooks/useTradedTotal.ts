import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import { futuresCreateOrderCreatedOrderIdSelector } from '@veltra/futures/orderForm/selectors'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { futuresTradesSelector } from '@veltra/futures/slice/orders'

const sum = (amounts: readonly string[]) =>
  amounts.reduce((total, amount) => total.add(amount), new NumberValue(0))

/** What the order that was just placed came to at market, once the user's trades tell of all of it. */
export const useTradedTotal = ({ orderType, amount }: FuturesOrderSummary) => {
  const orderId = useSelector(futuresCreateOrderCreatedOrderIdSelector)
  const trades = useSelector(futuresTradesSelector)
  const fills = trades.filter(trade => trade.order_transaction_id === orderId)
  const isWhole = orderType === 'market' && sum(fills.map(({ volume }) => volume)).eq(amount)
  return isWhole ? sum(fills.map(({ cost }) => cost)).toNumber() : undefined
}
