import { expect, it } from 'vitest'
import { readChangedDecimal } from './localeInput'

it.each([
  ['1,000', '', '.', undefined],
  ['1.000', '', ',', undefined],
  ['1,000', '1.00', '.', '1.000'],
  ['1,5', '', '.', '1.5'],
  ['1,234.5', '', '.', undefined],
  ['1e3', '', '.', undefined],
  ['12 USD', '', '.', '12'],
])('reads %j over %j, where a fraction begins with "%s", as %s', (text, before, separator, decimal) => {
  expect(readChangedDecimal(text, before, separator)).toBe(decimal)
})
