import { NumberValue } from '@veltra/framework/NumberValue'
import type { Pair } from '../market/pairs'

/** A type waits for a trigger, trades at no worse than one of its prices, both or neither. */
type Shape = { trigger?: 'loss' | 'profit' | 'trail'; limit?: 'price' | 'price2' }

const SHAPES = {
  market: {},
  limit: { limit: 'price' },
  iceberg: { limit: 'price' },
  'stop-loss': { trigger: 'loss' },
  'take-profit': { trigger: 'profit' },
  'stop-loss-limit': { trigger: 'loss', limit: 'price2' },
  'take-profit-limit': { trigger: 'profit', limit: 'price2' },
  'trailing-stop': { trigger: 'trail' },
  'settle-position': {},
} satisfies Record<string, Shape>

export type OrderType = keyof typeof SHAPES

export type Side = 'buy' | 'sell'

export const isOrderType = (type: unknown): type is OrderType => Object.hasOwn(SHAPES, String(type))

export const shapeOf = (type: OrderType): Shape => SHAPES[type]

export type FollowUp = { type: OrderType; price?: string; price2?: string }

/** What the user has asked for. Prices and amounts are decimal texts. */
export type Terms = {
  pair: Pair
  side: Side
  type: OrderType
  volume: string
  /** The volume is what the order may cost. */
  isInQuote: boolean
  /** For a trailing stop its distance: "+5%". */
  price?: string
  price2?: string
  displayVolume?: string
  /** Only margin orders have one. */
  leverage?: number
  isReduceOnly: boolean
  isPostOnly: boolean
  /** What can't trade at once is dropped. */
  isImmediate: boolean
  feeIn: 'base' | 'quote'
  signal: 'last' | 'index'
  /** Seconds since the epoch. */
  expireTime?: number
  /** The order that follows when this one has traded. */
  followUp?: FollowUp
}

export type Order = {
  id: string
  terms: Terms
  openTime: number
  closeTime?: number
  status: 'open' | 'closed' | 'canceled' | 'expired'
  /** Why it ended. */
  reason?: string
  isTriggered: boolean
  /** The best price since a trailing stop began, from which it trails. */
  peak?: NumberValue
  executed: NumberValue
  cost: NumberValue
  fee: NumberValue
  feeAsset: string
  /** When it last traded. */
  lastTrade?: number
  /** The exchange itself has placed it, to end positions that nothing secures any more. */
  isForced?: boolean
}

export const ZERO = new NumberValue(0)

/** Of orders, and so of what they bring and cost: who has sold all would keep a rest that nobody takes otherwise. */
export const LOT_DECIMALS = 8

export const opposite = (side: Side): Side => (side === 'buy' ? 'sell' : 'buy')

export const isOpen = ({ status }: Order) => status === 'open'

/** The worst price at which the order trades; a market order takes any. */
export function limitOf(terms: Terms): string | undefined {
  const { limit } = shapeOf(terms.type)
  return limit && terms[limit]
}

/** Whether the order trades at a price. */
export function isInReach(terms: Terms, price: number): boolean {
  const limit = limitOf(terms)
  return limit === undefined || (terms.side === 'buy' ? price <= Number(limit) : price >= Number(limit))
}

/** Until then it isn't in the market. */
export const waitsForTrigger = ({ terms, isTriggered }: Order) =>
  shapeOf(terms.type).trigger !== undefined && !isTriggered

/** What is left to trade at a price, in the base asset. */
export const remainingOf = ({ terms, cost, executed }: Order, price: NumberValue): NumberValue =>
  terms.isInQuote
    ? new NumberValue(terms.volume).subtract(cost).divide(price, LOT_DECIMALS)
    : new NumberValue(terms.volume).subtract(executed)

/** As prices are wherever they are shown. */
export const roundPrice = (price: NumberValue, { decimals }: Pair) =>
  price.add(`5e-${decimals + 1}`).withDecimals(decimals)

/** The price at which a waiting order wakes up. */
export function stopPriceOf({ terms, peak }: Pick<Order, 'terms' | 'peak'>): NumberValue | undefined {
  const { price = '0', side, pair } = terms
  const { trigger } = shapeOf(terms.type)
  if (!trigger) return undefined
  if (trigger !== 'trail') return new NumberValue(price)
  if (!peak) return undefined
  const offset = new NumberValue(price.replace(/[-+%]/g, ''))
  const distance = price.endsWith('%') ? peak.multiply(offset).divide(100) : offset
  return roundPrice(side === 'sell' ? peak.subtract(distance) : peak.add(distance), pair)
}

/** Shows a waiting order the market's price: a trailing stop moves along, and a stop that is reached wakes it up. */
export function watchPrice(order: Order, price: NumberValue): void {
  const { trigger } = shapeOf(order.terms.type)
  const isSell = order.terms.side === 'sell'
  if (trigger === 'trail' && (!order.peak || (isSell ? price.gt(order.peak) : price.lt(order.peak)))) {
    order.peak = price
  }
  const stop = stopPriceOf(order)
  // A loss lies below for those who sell and above for those who buy; a profit the other way round.
  const waitsForFall = (trigger === 'profit') !== isSell
  if (stop && (waitsForFall ? price.lte(stop) : price.gte(stop))) order.isTriggered = true
}

/** What an open order keeps from being spent otherwise. Margin orders are secured by the whole account instead. */
export function reserveOf(order: Order): { asset: string; amount: NumberValue } {
  const { pair, side, leverage, isInQuote, volume } = order.terms
  const price = limitOf(order.terms) ?? stopPriceOf(order)
  if (leverage || !price) return { asset: pair.quote.code, amount: ZERO }
  const amount = remainingOf(order, new NumberValue(price))
  if (side === 'sell') return { asset: pair.base.code, amount }
  return {
    asset: pair.quote.code,
    amount: isInQuote ? new NumberValue(volume).subtract(order.cost) : amount.multiply(price),
  }
}
