import { expect, it, vi } from 'vitest'
import { amountRefused$, readChangedDecimal, tellRefusal } from './localeInput'

it.each([
  ['1,000', '', '.', undefined],
  ['1.000', '', ',', undefined],
  ['1,000', '1.00', '.', '1.000'],
  ['1,5', '', '.', '1.5'],
  ['1,234.5', '', '.', undefined],
  ['1e3', '', '.', undefined],
  ['12 USD', '', '.', '12'],
  ['5,000', '5000', '.', undefined],
  ['01,000', '0', '.', undefined],
  ['1,000', '1.000', '.', undefined],
  ['0,125', '5000', '.', '0.125'],
  ['١٫٥', '', '.', '1.5'],
  ['१२', '', '.', '12'],
  ['1٬000', '', '.', undefined],
  ["1'000", '', '.', undefined],
  ['1½', '', '.', undefined],
  ['5K', '', '.', undefined],
  ['abc', '70', '.', undefined],
  ['', '70', '.', ''],
  ['US$ 1 234.5', '', '.', '1234.5'],
])('reads %j over %j, where a fraction begins with "%s", as %s', (text, before, separator, decimal) => {
  expect(readChangedDecimal(text, before, separator)).toBe(decimal)
})

it('tells of what it refuses, but not of a stray key', () => {
  const onRefused = vi.fn()
  const telling = amountRefused$.subscribe(onRefused)
  tellRefusal('1.5.', '1.5', '.')
  tellRefusal('1.234', '1.23', '.')
  expect(onRefused).not.toHaveBeenCalled()
  const pastes: readonly [string, string, string][] = [
    ['1,234.5', '7', '.'],
    ['5,000', '5000', '.'],
    ['5,000', '5000', ','],
    ['5.000', '5000', '.'],
    ['€', '7', '.'],
    ['abc', '70', '.'],
    ['1.234,', '1.234', ','],
  ]
  for (const paste of pastes) tellRefusal(...paste)
  expect(onRefused).toHaveBeenCalledTimes(pastes.length)
  telling.unsubscribe()
})
