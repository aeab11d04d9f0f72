import { expect, it } from 'vitest'
import { numberToPrecisionString } from './numberToPrecisionString'

it.each([
  [1.5, 2, '1.5'],
  ['2.50', 2, '2.5'],
  [2, 3, '2'],
  [0, 3, '0'],
  ['1000', 0, '1000'],
  [1e-7, 0, '0.0000001'],
  [1000, 3, '1000'],
  [12.3456, 2, '12.35'],
  [1e-7, 8, '0.0000001'],
  ['1234567.000010', 8, '1234567.00001'],
])('writes %s with at most %i decimals', (value, decimals, text) => {
  expect(numberToPrecisionString(value, decimals)).toBe(text)
})
