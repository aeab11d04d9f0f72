/*
 * Checks that a mask lets through only characters that fit, leaves out separators that nothing
 * follows, and keeps a masked text as it is.
 */
import { expect, it } from 'vitest'
import { applyMask } from './mask'

it.each([
  ['123456789', '999 - 99 - 9999', '123 - 45 - 6789'],
  ['123 - 45 - 67890', '999 - 99 - 9999', '123 - 45 - 6789'],
  ['123', '999 - 99 - 9999', '123'],
  ['12x3 4', '999 - 99 - 9999', '123 - 4'],
  ['', '999 - 99 - 9999', ''],
  ['49301234', '+99 9999999', '+49 301234'],
  ['ab12', 'AA 99 *', 'ab 12'],
])('lays %j into %j as %j', (text, mask, masked) => {
  expect(applyMask(text, { mask })).toBe(masked)
})
