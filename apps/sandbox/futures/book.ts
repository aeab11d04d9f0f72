import { NumberValue } from '@veltra/framework/NumberValue'
import { cutSize } from '@veltra/futures/orderForm/sizes'
import { sizeDecimalsOf, type Contract } from '../market/createFutures'
import type { Market } from '../market/createMarket'
import { takeLevels, type Traded } from '../trading/match'
import { isInReach, limitOf, ZERO } from '../trading/order'
import type { FuturesOrder } from './order'

const DEPTH = 100

/** The waiting orders of a contract: those of its pair, at its own distance to the spot price. */
export function bookOf(market: Market, contract: Contract, time: number, depth = DEPTH) {
  const { pair } = contract
  const premium = market.futures.premium(contract, time)
  const { asks, bids } = market.orderBook(pair, time, depth)
  const shift = (levels: typeof asks) =>
    levels
      .map(({ price, amount }) => ({
        price: market.prices.round(pair, price + premium),
        amount: cutSize(amount, sizeDecimalsOf(contract)).toNumber(),
      }))
      .filter(({ amount }) => amount > 0)
  return { asks: shift(asks), bids: shift(bids) }
}

/** What the market gives for this much of an order; one that already waits gets its own price, a new one the market's. */
export function matchContract(
  market: Market,
  { contract, terms }: FuturesOrder,
  amount: NumberValue,
  time: number,
  isWaiting: boolean,
): Traded {
  const limit = limitOf(terms)
  const { bid, ask } = market.futures.ticker(contract, time)
  if (!isInReach(terms, terms.side === 'buy' ? ask : bid)) return { volume: ZERO, cost: ZERO }
  const book = bookOf(market, contract, time)
  const levels = (terms.side === 'buy' ? book.asks : book.bids).filter(({ price }) => isInReach(terms, price))
  const taken = takeLevels(levels, amount, false)
  return isWaiting && limit ? { ...taken, cost: taken.volume.multiply(limit) } : taken
}
