import { expect, it } from 'vitest'
import { readDigits, toNationalNumber } from './toNationalNumber'

it.each([
  ['015123456789', 'DE', '15123456789'],
  ['15123456789', 'DE', '15123456789'],
  ['0612345678', 'IT', '0612345678'],
  ['5550123456', 'US', '5550123456'],
])('dials %s of %s as %s after the code', (digits, country, number) => {
  expect(toNationalNumber(digits, country)).toBe(number)
})

it.each([
  ['+44 7400 123456', '44', '7400123456'],
  ['+49 (0)151-234', '49', '0151234'],
  ['(441) 555-0123', '44', '4415550123'],
])('leaves the dialling code out of "%s"', (text, areaCode, digits) => {
  expect(readDigits(text, areaCode)).toBe(digits)
})
