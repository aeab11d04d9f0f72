import { expect, it } from 'vitest'
import { toNationalNumber } from './toNationalNumber'

it.each([
  ['015123456789', 'DE', '15123456789'],
  ['15123456789', 'DE', '15123456789'],
  ['0612345678', 'IT', '0612345678'],
  ['5550123456', 'US', '5550123456'],
])('dials %s of %s as %s after the code', (digits, country, number) => {
  expect(toNationalNumber(digits, country)).toBe(number)
})
