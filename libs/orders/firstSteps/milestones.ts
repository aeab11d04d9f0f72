import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import type { Selector } from '@veltra/framework/state'
import { rawTradesHistorySelector } from '../trades/selectors'

/** Null until orders and trades are known. */
export const userHasNotTradedSelector: Selector<boolean | null> = state => {
  const orders = spotOpenOrdersSelector(state)
  const trades = rawTradesHistorySelector(state)
  if (!orders) return null
  return Object.keys(orders).length === 0 && trades && trades.length === 0
}
