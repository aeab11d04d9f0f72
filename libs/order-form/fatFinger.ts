import { NumberValue } from '@veltra/framework/NumberValue'
import { HIGH_SLIPPAGE_THRESHOLD } from '@veltra/market-data/constants'
import type { OrderBook, OrderBookLevel } from '@veltra/market-data/orderBook/OrderBook'
import type { TradeDetails } from './draft/TradeDetails'

/** What an order that sweeps deep into the book is likely to come to. */
export interface FatFinger {
  readonly averageEntryPrice: number
  /** In the quote asset. */
  readonly expectedLoss: number
  /** In percent. */
  readonly slippage: number
}

type Summary = Pick<TradeDetails, 'tradeType' | 'orderType' | 'amount' | 'price' | 'price2' | 'postOnly'> &
  Partial<Pick<TradeDetails, 'total' | 'isTotalFixed'>>

/** The book as a buyer or a seller sees it: worse prices are higher ones for a buyer, lower ones for a seller. */
const createSide = (isBuy: boolean, book: OrderBook) => {
  const [bid = 0, ask = 0] = [book.getBestBid(), book.getBestAsk()]
  const isWorse = (price: number, than: number) => (isBuy ? price > than : price < than)
  return {
    levels: isBuy ? book.getAsks() : book.getBids(),
    /** The best price at which the order trades. */
    opposite: isBuy ? ask : bid,
    /** The best price among the orders of the same side. */
    own: isBuy ? bid : ask,
    isWorse,
    reaches: (price: number, other: number) => price === other || isWorse(price, other),
  }
}
type Side = ReturnType<typeof createSide>

/** The levels through which an order sweeps, up to its limit. */
interface Sweep {
  /** What the user expects to pay or to get. */
  readonly reference: number
  readonly levels: readonly OrderBookLevel[]
  readonly limit?: number
}

/** Nothing for an order that waits in the book or for its trigger. */
const planSweep = ({ orderType, price, price2 }: Summary, side: Side): Sweep | undefined => {
  const { levels, opposite, own, isWorse, reaches } = side
  const atMarket: Sweep = { reference: opposite, levels }
  switch (orderType) {
    case 'market':
      return atMarket
    case 'limit':
      return isWorse(price, opposite) ? { ...atMarket, limit: price } : undefined
    case 'stop-loss':
      return reaches(own, price) ? atMarket : undefined
    case 'stop-loss-limit':
      return price2 && isWorse(price2, price)
        ? { reference: price, levels: levels.filter(level => reaches(level.price, price)), limit: price2 }
        : undefined
    case 'take-profit':
      return reaches(price, own) ? atMarket : undefined
    case 'take-profit-limit':
      return reaches(price, own) && price2 && isWorse(price2, opposite)
        ? { ...atMarket, limit: price2 }
        : undefined
    default:
      return undefined
  }
}

/** What the order gets of the levels; a remainder that they don't cover is left out. */
const take = ({ levels, limit }: Sweep, { amount, total = 0, isTotalFixed }: Summary, { isWorse }: Side) => {
  let remaining = new NumberValue(isTotalFixed ? total : amount)
  let taken = new NumberValue(0)
  let cost = new NumberValue(0)
  for (const { price, vol } of levels) {
    if (remaining.isZero() || (limit !== undefined && isWorse(price, limit))) break
    const wanted = isTotalFixed ? remaining.divide(price) : remaining
    const size = wanted.gt(vol) ? new NumberValue(vol) : wanted
    const worth = size.multiply(price)
    taken = taken.add(size)
    cost = cost.add(worth)
    remaining = wanted.gt(vol) ? remaining.subtract(isTotalFixed ? worth : size) : new NumberValue(0)
  }
  return { taken, cost }
}

/** Null for an order that stays close to the best price. */
export const determineFatFinger = (
  summary?: Summary | null,
  orderBook?: OrderBook | null,
): FatFinger | null => {
  if (!summary || !orderBook || summary.postOnly) return null
  const side = createSide(summary.tradeType === 'buy', orderBook)
  const sweep = planSweep(summary, side)
  if (!sweep) return null
  const { taken, cost } = take(sweep, summary, side)
  if (cost.isZero()) return null

  // Coins can be worth less than the last of these decimals, so only what is shown is cut.
  const average = cost.divide(taken)
  const gap = new NumberValue(sweep.reference).subtract(average).divide(average, 4)
  const slippage = Math.abs(gap.multiply(100).toNumber())
  if (slippage < HIGH_SLIPPAGE_THRESHOLD) return null
  return {
    averageEntryPrice: average.withDecimals(8).toNumber(),
    expectedLoss: Math.abs(
      gap
        .multiply(summary.isTotalFixed ? taken : summary.amount)
        .multiply(sweep.reference)
        .toNumber(),
    ),
    slippage,
  }
}

/** All that can trade with what waits in the book. */
const TAKING_TYPES: readonly Summary['orderType'][] = [
  'market',
  'limit',
  'stop-loss',
  'stop-loss-limit',
  'take-profit',
  'take-profit-limit',
]

/** Undefined while the book isn't there, and the order might sweep it. */
export const checkSweep = (summary: Summary, book?: OrderBook) => {
  if (book?.isInitialized) return determineFatFinger(summary, book)
  return summary.postOnly || !TAKING_TYPES.includes(summary.orderType) ? null : undefined
}
