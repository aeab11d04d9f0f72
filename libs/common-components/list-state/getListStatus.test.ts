/*
 * Covers the four outcomes, above all where data and error meet: an empty list with an error has
 * failed, one row with an error is still content.
 */
import { expect, it } from 'vitest'
import { getListStatus } from './getListStatus'

it.each([
  ['loading until an answer has arrived', undefined, false, 'loading'],
  ['failed when nothing came', undefined, true, 'failed'],
  ['failed, not empty, when an empty list could not be loaded', [], true, 'failed'],
  ['empty when the answer holds nothing', [], false, 'empty'],
  ['there although a reload failed', ['row'], true, 'content'],
])('is %s', (_rule, data, isError, status) => {
  expect(getListStatus({ data, isError })).toBe(status)
})
