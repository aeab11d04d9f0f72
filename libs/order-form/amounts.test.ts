import { expect, it } from 'vitest'
import { calculateTotalWithOffset, changeTrailingValue } from './amounts'

it('keeps the distance of a trailing stop when its unit changes there and back', () => {
  const inQuote = changeTrailingValue(5, 84_349.1, 'quote_currency', 1)
  const inPercent = changeTrailingValue(inQuote, 84_349.1, 'percent', 1)
  expect([inQuote, inPercent].map(String)).toEqual(['4217.5', '5'])
})

it('never lets a trailing stop sell for less than nothing', () => {
  const sell = (offset: number) =>
    calculateTotalWithOffset('trailing-stop', 'sell', 2, 100, 'quote_currency', offset, 2).total?.toNumber()
  expect([sell(10), sell(150)]).toEqual([180, 0])
})
