import { NumberValue } from '@veltra/framework/NumberValue'
import { Rejection } from '../Rejection'
import { availableOf, marginAccount, type Desk } from './desk'
import type { Traded } from './match'
import { limitOf, opposite, shapeOf, type Order, type Terms } from './order'
import { openVolumeOf, positionsOf, sumOf } from './positions'

/** What there is to close with a reduce-only order. An order can't be larger than that. */
function limitToPositions({ positions }: Desk, terms: Terms): Terms {
  const side = terms.type === 'settle-position' ? terms.side : opposite(terms.side)
  const open = sumOf(positionsOf(positions, terms.pair, side), openVolumeOf)
  if (open.isZero()) throw new Rejection('Order:No open position')
  return open.lt(terms.volume) ? { ...terms, volume: String(open) } : terms
}

/** The price at which an order is expected to trade. */
function expectedPrice(terms: Terms, marketPrice: number): NumberValue {
  const stop = shapeOf(terms.type).trigger === 'trail' ? undefined : terms.price
  return new NumberValue(limitOf(terms) ?? stop ?? marketPrice)
}

/** Whether the account can secure a trade on margin. What only closes positions needs no security. */
export function hasMargin(desk: Desk, terms: Terms, { volume, cost }: Traded, time: number): boolean {
  const { pair, side, leverage, isReduceOnly } = terms
  if (!leverage || isReduceOnly) return true
  const closing = sumOf(positionsOf(desk.positions, pair, opposite(side)), openVolumeOf)
  return closing.gte(volume) || marginAccount(desk, pair.quote, time).free.gte(cost.divide(leverage))
}

/**
 * Refuses an order that the account can't afford or the exchange doesn't take, and gives the terms on which it is
 * taken. An order that replaces another may spend what that one has held back.
 */
export function checkTerms(desk: Desk, terms: Terms, time: number, replaced?: Order): Terms {
  const { pair, side, leverage, isInQuote, expireTime } = terms
  if (expireTime && expireTime <= time) throw new Rejection('General:Invalid arguments', 'expire_time')
  if (terms.isReduceOnly) return limitToPositions(desk, terms)

  const { bid, ask } = desk.market.prices.best(pair, time)
  const price = expectedPrice(terms, side === 'buy' ? ask : bid)
  const amount = new NumberValue(terms.volume)
  const [volume, cost] = isInQuote ? [amount.divide(price, 8), amount] : [amount, amount.multiply(price)]
  if (volume.lt(pair.minVolume) || cost.lt(pair.minCost)) throw new Rejection('Quantity:Too small')
  if (terms.isPostOnly && (side === 'buy' ? price.gte(ask) : price.lte(bid))) {
    throw new Rejection('Order:Post only order')
  }
  if (!hasMargin(desk, terms, { volume, cost }, time)) throw new Rejection('Order:Insufficient margin')
  if (leverage) return terms
  const [asset, needed] = side === 'buy' ? [pair.quote.code, cost] : [pair.base.code, volume]
  if (availableOf(desk, asset, replaced).lt(needed)) throw new Rejection('Order:Insufficient funds')
  return terms
}
