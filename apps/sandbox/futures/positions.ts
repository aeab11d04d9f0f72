import { NumberValue } from '@veltra/framework/NumberValue'
import type { Contract } from '../market/createFutures'
import { ZERO, type Side } from '../trading/order'

export type Position = {
  contract: Contract
  /** Below zero for a short position. */
  balance: NumberValue
  entryPrice: NumberValue
}

const PRICE_DECIMALS = 8

export const negate = (value: NumberValue) => ZERO.subtract(value)
export const absolute = (value: NumberValue) => (value.lt(0) ? negate(value) : value)
export const signed = (side: Side, volume: NumberValue) => (side === 'buy' ? volume : negate(volume))
export const least = (one: NumberValue, other: NumberValue) => (one.lt(other) ? one : other)

/** How much of a trade makes a position smaller instead of opening one. */
export const reducedBy = (held: Position | undefined, change: NumberValue) =>
  held && held.balance.multiply(change).lt(0) ? least(absolute(held.balance), absolute(change)) : ZERO

/** What a trade makes of a position, and the profit of the part that it closes. */
export function trade(
  contract: Contract,
  held: Position | undefined,
  change: NumberValue,
  price: NumberValue,
) {
  const before = held ?? { contract, balance: ZERO, entryPrice: price }
  const balance = before.balance.add(change)
  const closed = reducedBy(held, change)
  const gain = price.subtract(before.entryPrice).multiply(closed)
  const profit = before.balance.lt(0) ? negate(gain) : gain
  if (balance.isZero()) return { position: undefined, profit }
  const isTurned = balance.multiply(before.balance).lt(0)
  const cost = before.balance.multiply(before.entryPrice).add(change.multiply(price))
  const grown = isTurned ? price : cost.divide(balance, PRICE_DECIMALS)
  return {
    position: { contract, balance, entryPrice: closed.isZero() || isTurned ? grown : before.entryPrice },
    profit,
  }
}
