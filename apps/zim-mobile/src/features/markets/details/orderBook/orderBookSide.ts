import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { OrderBookLevel } from '@veltra/market-data/orderBook/OrderBook'

export type SideName = 'bids' | 'asks'

/** A price of the book, or several gathered into one. */
export interface DisplayRow extends OrderBookLevel {
  /** With the volume of all better rows. */
  readonly cumulativeVol: number
}

export const ORDER_BOOK_ROWS_DISPLAY_COUNT = 15

export const calculateCumulativeVolForOrders = (rows: readonly OrderBookLevel[]): DisplayRow[] => {
  let cumulativeVol = 0
  return rows.map(row => ({ ...row, cumulativeVol: (cumulativeVol += row.vol) }))
}

/** Gathers away from the spread: nobody then finds a better price than the one that is shown. */
const roundToInterval = { bids: Math.floor, asks: Math.ceil }

/** Gathers neighbouring prices into steps of the interval. */
export const aggregatedOrders = (
  levels: readonly OrderBookLevel[],
  interval: number,
  side: SideName,
  count: number,
): OrderBookLevel[] => {
  const groups: { step: number; vol: number }[] = []
  for (const { price, vol } of levels) {
    const step = roundToInterval[side](price / interval)
    const group = groups.at(-1)
    if (group?.step === step) group.vol += vol
    else if (groups.length === count) break
    else groups.push({ step, vol })
  }
  return groups.map(({ step, vol }) => ({ price: new NumberValue(step).multiply(interval).toNumber(), vol }))
}

/** The rows of one side, the best price first. */
export const prepareOrderBookSide = (
  levels: readonly OrderBookLevel[],
  interval: number | null,
  side: SideName,
  count = ORDER_BOOK_ROWS_DISPLAY_COUNT,
): readonly DisplayRow[] => {
  if (levels.length === 0) return EMPTY_ARRAY
  return calculateCumulativeVolForOrders(
    interval ? aggregatedOrders(levels, interval, side, count) : levels.slice(0, count),
  )
}
