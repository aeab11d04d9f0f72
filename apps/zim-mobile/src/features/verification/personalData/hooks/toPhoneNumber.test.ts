import { expect, it } from 'vitest'
import { readDigits, toPhoneNumber } from './toPhoneNumber'

it.each([
  ['015123456789', 'DE', '+49 15123456789'],
  ['15123456789', 'DE', '+49 15123456789'],
  ['0612345678', 'IT', '+39 0612345678'],
  ['5550123456', 'US', '+1 5550123456'],
  ['8295551234', 'DO', '+1 8295551234'],
  ['5551234', 'DO', '+1809 5551234'],
])('dials %s of %s as %s', (digits, country, dialled) => {
  const { areaCode, number } = toPhoneNumber(digits, country)
  expect(`+${areaCode} ${number}`).toBe(dialled)
})

it.each([
  ['+44 7400 123456', '44', '7400123456'],
  ['+49 (0)151-234', '49', '0151234'],
  ['(441) 555-0123', '44', '4415550123'],
  ['+1 829 555 1234', '1809', '8295551234'],
])('leaves the dialling code out of "%s"', (text, areaCode, digits) => {
  expect(readDigits(text, areaCode)).toBe(digits)
})

it.each(['+46 70 174', '0046 70 174'])('leaves it out as well when it is typed key by key: %s', number => {
  const type = (typed: string, key: string) => readDigits(typed + key, '46')
  expect([...number].reduce(type, '')).toBe('70174')
})
