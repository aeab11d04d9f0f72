/*
 * Checks the arithmetic behind the charts without rendering anything, on a chart 100 wide. Small
 * series with round numbers keep the expected positions and percentages easy to work out by hand.
 */
import { describe, expect, it } from 'vitest'
import { getPercentageChange } from './changes'
import { getBarChartCorrection, getDepthRanges, getIndexByX, placeText, toShareFromTop } from './positions'

const toEntries = (...points: [number, number][]) => points.map(([x, y]) => ({ x, y }))
const WIDTH = 100

describe('the entry under the finger', () => {
  // Prices from 10 to 110 map to 0 to 100, which gives the ranges 0 to 10, 10 to 50 and 50 to 100.
  // The end of a range belongs to the next entry, so 100 finds index 3, which has no range.
  const depthChartCorrection = getDepthRanges(toEntries([10, 1], [20, 1], [60, 1], [110, 1]), WIDTH)
  // Five entries lie 25 apart, so the nearest one changes at 12.5, between 12 and 13.
  const plain = { length: 5, chartWidth: WIDTH, barChartCorrection: 0 }
  // The bars share 100 - 40 = 60, which is 20 each. At 90 the plain result would be 4, which is
  // held at the last index, 2.
  const bars = { length: 3, chartWidth: WIDTH, barChartCorrection: 40, hasBars: true }
  const depth = { length: 4, chartWidth: WIDTH, barChartCorrection: 0, depthChartCorrection }

  it.each([
    ['the nearest of an even line', plain, { 0: 0, 12: 0, 13: 1, 100: 4 }],
    ['the bar itself, and the last one right of all', bars, { 0: 0, 19: 0, 21: 1, 59: 2, 90: 2 }],
    ['the last price that was passed', depth, { 0: 0, 9: 0, 10: 1, 49: 1, 51: 2, 99: 2, 100: 3 }],
    ['none of an empty chart', { ...plain, length: 0 }, { 50: 0 }],
  ])('is %s', (_, options, expected) => {
    const found = Object.keys(expected).map(x => [x, getIndexByX(Number(x), options)])
    expect(Object.fromEntries(found)).toEqual(expected)
  })
})

it('leaves free what bars of full width do not need', () => {
  // At 20 a bar, five bars fill the chart, four leave 20 and none leave all of it.
  const rest = [5, 4, 0].map(count => getBarChartCorrection(count, true, WIDTH))
  expect(rest).toEqual([0, 20, WIDTH])
  expect(getBarChartCorrection(1, false, WIDTH)).toBe(0)
})

it('centres a text on the finger, but keeps it within the chart', () => {
  // Half the text is 20, so centred on 5 it would begin at -15, and centred on 95 it would end at
  // 115.
  expect([5, 50, 95].map(x => placeText(x, 40, WIDTH))).toEqual([0, 30, 60])
})

it('places values between the highest and the lowest, and all equal ones in the middle', () => {
  expect([10, 5, 0].map(y => toShareFromTop(y, [0, 10]))).toEqual([0, 0.5, 1])
  expect(toShareFromTop(3, [3, 3])).toBe(0.5)
})

it('tells the change since the first entry, but none since nothing', () => {
  const series = toEntries([1, 200], [2, 150], [3, 201])
  // 150 is a quarter below 200, while the initial value compares the last entry, 201, with the
  // first.
  expect(getPercentageChange(series, series[1], 'en-GB')).toEqual({
    value: -25,
    valueFormatted: '-25.00%',
    initialValue: 0.5,
    initialValueFormatted: '+0.50%',
  })
  expect(getPercentageChange(toEntries([1, 0], [2, 5]), { x: 2, y: 5 }, 'en-GB')).toBeUndefined()
  // A rise of 0.001 % shows as zero at two decimals, so it must come back as 0 and without a plus
  // sign.
  const still = toEntries([1, 100_000], [2, 100_001])
  expect(getPercentageChange(still, still[1], 'en-ES')).toMatchObject({
    value: 0,
    valueFormatted: '0,00\u00a0%',
  })
})
