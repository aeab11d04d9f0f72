import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import { futuresTradesSelector } from '@veltra/futures/slice/orders'

const sum = (amounts: readonly string[]) =>
  amounts.reduce((total, amount) => total.add(amount), new NumberValue(0))

/** What was traded of a futures order, by the user's trades; nothing while these tell of none. */
export const useFuturesFills = (orderId: string | null) => {
  const trades = useSelector(futuresTradesSelector)
  const fills = trades.filter(trade => trade.order_transaction_id === orderId)
  return fills.length === 0
    ? undefined
    : { volume: sum(fills.map(({ volume }) => volume)), cost: sum(fills.map(({ cost }) => cost)) }
}
