import { expect, it } from 'vitest'
import { isUpdateRequired } from './isUpdateRequired'

it.each([
  ['2.41.0', '2.40.9', true],
  ['2.41.0', '2.41.0', false],
  ['2.9.0', '2.41.0', false],
  ['2.41.0', '2.41.0-beta.2', true],
  ['', '1.0.0', false],
  ['soon', '1.0.0', false],
])('a minimum of "%s" asks %s to be updated: %s', (minimum, installed, isRequired) => {
  expect(isUpdateRequired(minimum, installed)).toBe(isRequired)
})
