import { NumberValue } from '@veltra/framework/NumberValue'
import { Rejection } from '../Rejection'
import { availableOf, marginAccount, type Desk } from './desk'
import type { Traded } from './match'
import { limitOf, opposite, shapeOf, type Order, type Terms } from './order'
import { openCostOf, openVolumeOf, positionsOf, sumOf } from './positions'

/** What there is to close with a reduce-only order. An order can't be larger than that. */
function limitToPositions({ positions }: Desk, terms: Terms, price: number): Terms {
  const side = terms.type === 'settle-position' ? terms.side : opposite(terms.side)
  const open = sumOf(positionsOf(positions, terms.pair, side), openVolumeOf)
  if (open.isZero()) throw new Rejection('Order:No open position')
  const asked = terms.isInQuote ? new NumberValue(terms.volume).divide(price, 8) : terms.volume
  return open.lt(asked) ? { ...terms, volume: String(open), isInQuote: false } : terms
}

/** Who settles a position pays back what was borrowed for it. */
function checkSettlement(desk: Desk, { pair, side, volume }: Terms): void {
  const open = positionsOf(desk.positions, pair, side)
  const price = sumOf(open, openCostOf).divide(sumOf(open, openVolumeOf))
  const [asset, needed] =
    side === 'buy' ? [pair.quote.code, price.multiply(volume)] : [pair.base.code, new NumberValue(volume)]
  if (availableOf(desk, asset).lt(needed)) throw new Rejection('Order:Insufficient funds')
}

/** How much of an iceberg has to be seen: more than this part of it, and no more than all. */
const LEAST_SHOWN = 15
/** How far a trailing stop may stay behind, in per cent of the price. */
const [LEAST_OFFSET, MOST_OFFSET] = [0.1, 50]

function checkShape({ type, volume, displayVolume = '0', price = '0' }: Terms, marketPrice: number): void {
  const shown = new NumberValue(displayVolume)
  if (type === 'iceberg' && (shown.multiply(LEAST_SHOWN).lte(volume) || shown.gt(volume))) {
    throw new Rejection('General:Invalid arguments', 'display_volume')
  }
  if (type !== 'trailing-stop') return
  const offset = new NumberValue(price.replace(/[+%]/g, ''))
  const percent = price.endsWith('%') ? offset : offset.divide(marketPrice).multiply(100)
  const least = price.endsWith('%') ? 0 : LEAST_OFFSET
  if (percent.lt(least) || percent.gt(MOST_OFFSET)) throw new Rejection('General:Invalid arguments', 'price')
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
  const { bid, ask } = desk.market.prices.best(pair, time)
  const marketPrice = side === 'buy' ? ask : bid
  checkShape(terms, marketPrice)
  if (terms.isReduceOnly) {
    const limited = limitToPositions(desk, terms, marketPrice)
    if (terms.type === 'settle-position') checkSettlement(desk, limited)
    return limited
  }

  const price = expectedPrice(terms, marketPrice)
  const amount = new NumberValue(terms.volume)
  const [volume, cost] = isInQuote ? [amount.divide(price, 8), amount] : [amount, amount.multiply(price)]
  if (replaced && volume.lt(pair.minVolume)) throw new Rejection('General:Invalid arguments', 'volume')
  if (replaced && cost.lt(pair.minCost)) throw new Rejection('Order:Cost minimum not met')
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
