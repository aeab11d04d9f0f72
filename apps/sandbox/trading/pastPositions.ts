import type { Market } from '../market/createMarket'
import { opposite, type Side, type Terms } from './order'

const HOUR = 3600

/** A position on margin, by what has come of it so far: its side follows from the way the price has gone. */
export type PastTrade = {
  hoursAgo: number
  pair: string
  volume: string
  isGain: boolean
  closedHoursAgo?: number
}

/** The orders behind them, oldest first. */
export function toPastOrders(
  past: PastTrade[],
  market: Market,
  now: number,
): { time: number; terms: Terms }[] {
  const orders = past.flatMap(({ hoursAgo, closedHoursAgo, isGain, pair: name, volume }) => {
    const pair = market.findPair(name)
    if (!pair) return []
    const [begin, end] = [hoursAgo, closedHoursAgo ?? 0].map(hours => now - hours * HOUR) as [number, number]
    const hasRisen = market.prices.middle(pair, end) > market.prices.middle(pair, begin)
    const side: Side = hasRisen === isGain ? 'buy' : 'sell'
    const terms: Terms = {
      pair,
      side,
      type: 'market',
      volume,
      leverage: pair.leverages.at(-1),
      isInQuote: false,
      isReduceOnly: false,
      isPostOnly: false,
      isImmediate: false,
      feeIn: 'quote',
      signal: 'last',
    }
    const closing = { time: end, terms: { ...terms, side: opposite(side), isReduceOnly: true } }
    return [{ time: begin, terms }, ...(closedHoursAgo === undefined ? [] : [closing])]
  })
  return orders.toSorted((one, other) => one.time - other.time)
}
