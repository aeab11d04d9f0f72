import type { Market } from '../market/createMarket'
import { Rejection } from '../Rejection'
import { isInReach, limitOf, remainingOf, ZERO } from '../trading/order'
import type { createMargin, Holdings } from './createMargin'
import type { FuturesOrder } from './order'
import { least, reducedBy, signed } from './positions'

const MOST_TRAILING_STOPS = 5
/** How far through the market a limit price may lie. */
const COLLAR = 0.1

/** A reduce-only order never trades more than there is of the position. */
export function tradableOf(order: FuturesOrder, positions: Holdings['positions']) {
  const left = remainingOf(order, ZERO)
  if (!order.terms.isReduceOnly) return left
  const held = positions.find(({ contract }) => contract.symbol === order.contract.symbol)
  return least(left, reducedBy(held, signed(order.terms.side, left)))
}

/** Whether the account can secure what an order opens. */
export const hasMargin = (
  order: FuturesOrder,
  holdings: Holdings,
  margin: ReturnType<typeof createMargin>,
  time: number,
) => margin.marginOfOrder(order, holdings, time).lte(margin.describeAll(holdings, time).available)

/** Why the venue won't take an order; nothing when it will. */
function findFault(
  order: FuturesOrder,
  holdings: Holdings,
  market: Market,
  margin: ReturnType<typeof createMargin>,
  time: number,
): string | undefined {
  const { contract, terms } = order
  const { bid, ask } = market.futures.ticker(contract, time)
  const [best, sign] = terms.side === 'buy' ? [ask, 1] : [bid, -1]
  const limit = limitOf(terms)
  if (terms.type === 'limit' && (Number(limit) / best - 1) * sign > COLLAR) return 'OUTSIDE_PRICE_COLLAR'
  const isReached = isInReach(terms, best)
  if (terms.isPostOnly && isReached) return 'POST_WOULD_EXECUTE'
  if (terms.isImmediate && !isReached) return 'IOC_WOULD_NOT_EXECUTE'
  if (tradableOf(order, holdings.positions).isZero()) return 'WOULD_NOT_REDUCE_POSITION'
  const trailing = holdings.orders.filter(it => it.terms.type === 'trailing-stop')
  if (terms.type === 'trailing-stop' && trailing.length >= MOST_TRAILING_STOPS) {
    return 'TRAILING_STOP_ORDER_LIMIT_EXCEEDED'
  }
  return hasMargin(order, holdings, margin, time) ? undefined : 'INSUFFICIENT_MARGIN'
}

export function checkOrder(...args: Parameters<typeof findFault>): void {
  const fault = findFault(...args)
  if (fault) throw new Rejection(fault)
}
