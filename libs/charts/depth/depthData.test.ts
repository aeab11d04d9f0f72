/*
 * Checks the numbers behind the depth chart: the summed and balanced points, the reach of a book,
 * the spans offered for it and the widths of the volume bars. Books are written as pairs of price
 * and volume, best price first, and pass through the real calculation.
 */
import { describe, expect, it } from 'vitest'
import { calculateDepthChartDataByOrderBook, getMaxSpan, optionsByMaxSpan } from './depthData'
import { getProgressData } from './getProgressData'

const at = (price: number, vol: number) => ({ price, vol })
/**
 * The default of 100 percent keeps every bid above zero and the asks below twice the best one.
 */
const calculate = (bids: number[][], asks: number[][], selectedDepth = '100') => {
  const toLevels = (side: number[][]) => side.map(([price, vol]) => at(price!, vol!))
  const orderBook = { getBids: () => toLevels(bids), getAsks: () => toLevels(asks) }
  return calculateDepthChartDataByOrderBook({ orderBook, selectedDepth })!
}

describe('the points of the depth chart', () => {
  it('add up the volumes from the best prices, with both sides equally wide', () => {
    const bids = [
      [100, 1],
      [96, 2],
    ]
    const asks = [
      [102, 5],
      [112, 1],
    ]
    // The asks are 10 wide and the bids 4, so a bid point is added at 100 - 10 = 90 with the
    // volume of the last level. The reach is 11 of 101, or 10.89 percent, which rounds to 11.
    expect(calculate(bids, asks)).toEqual({
      midPoint: 101,
      points: [at(90, 3), at(96, 3), at(100, 1), at(101, 0), at(102, 5), at(112, 6)],
      maxSpan: 11,
    })
    // With a single ask the bids are wider, and the asks are drawn on to 102 + 4 = 106.
    expect(calculate(bids, asks.slice(0, 1)).points.at(-1)).toEqual(at(106, 5))
  })

  it('hold the levels within the span of the best prices alone', () => {
    const bids = [
      [100, 1],
      [99.95, 1],
      [99.9, 1],
    ]
    const asks = [
      [100.2, 1],
      [101, 1],
    ]
    // The bid limit is 99.9 itself and excludes the level lying on it. The ask limit is 100.3002,
    // and 100.25 is the point added for balance.
    expect(calculate(bids, asks, '0.1').points.map(({ price }) => price)).toEqual([
      99.95, 100, 100.1, 100.2, 100.25,
    ])
  })

  // A mid price is cut to ten decimals, so the last case gives 0.0000000001 instead of one and a
  // half times that.
  it.each([
    ['an empty book', [], [], { midPoint: undefined, points: [], maxSpan: 100 }],
    [
      'a book of one side',
      [],
      [
        [2, 1],
        [3, 1],
      ],
      { midPoint: undefined, points: [at(2, 1), at(3, 2)], maxSpan: 100 },
    ],
    [
      'one level a side',
      [[0.1, 1]],
      [[0.2, 1]],
      { midPoint: 0.15, points: [at(0.1, 1), at(0.15, 0), at(0.2, 1)], maxSpan: 33 },
    ],
    [
      'a mid price with more than ten decimals',
      [[0.0000000001, 1]],
      [[0.0000000002, 1]],
      expect.objectContaining({ midPoint: 0.0000000001 }),
    ],
  ])('are sound for %s', (_, bids, asks, data) => {
    expect(calculate(bids, asks)).toEqual(data)
  })
})

it('offers the spans that the book can fill, and one beyond', () => {
  const spans = [0.1, 0.5, 1, 2, 5, 10, 25, 50, 100]
  // A reach of 0.4 percent rounds to 0, yet the spans below 1 are offered regardless, and 1 is the
  // first beyond.
  const reach = getMaxSpan(at(100, 0), at(99.6, 1), at(100.4, 1))
  expect(optionsByMaxSpan(spans, reach)).toEqual([0.1, 0.5, 1])
  expect(optionsByMaxSpan(spans, 3)).toEqual([0.1, 0.5, 1, 2, 5])
  expect(optionsByMaxSpan(spans, 100)).toEqual(spans)
})

it.each([
  ['cumulative', { bids: [27.5, 95], asks: [50, 95] }],
  ['individual', { bids: [27.5, 72.5], asks: [50, 50] }],
])('scales the %s bars by the side with more volume', (mode, widths) => {
  const toRows = (...volumes: number[]) => volumes.map(vol => ({ vol }))
  // The asks come first in the call. Both sides total 4 at most, and the expected widths are 5
  // plus 90 times the share of that: a volume of 1 gives 27.5. Even a row without volume keeps a
  // width of 5.
  expect(getProgressData(toRows(2, 2), toRows(1, 3), mode)).toEqual(widths)
  expect(getProgressData(toRows(0), [], mode)).toEqual({ bids: [], asks: [5] })
})
