import { expect, it, vi } from 'vitest'
import { amountRefused$, readChangedDecimal, tellRefusal } from './localeInput'

it.each([
  ['1,000', '.', undefined],
  ['1.000', ',', undefined],
  ['1.000', '.', '1.000'],
  ['1,5', '.', '1.5'],
  ['1,234.5', '.', '1234.5'],
  ['€1.044,48', ',', '1044.48'],
  ['1,50,000.50', '.', '150000.50'],
  ['1.044,48', '.', '1044.48'],
  ['1e3', '.', undefined],
  ['5e-1', '.', undefined],
  ['12 USD', '.', '12'],
  ['01,000', '.', undefined],
  ['0,125', '.', '0.125'],
  ['١٫٥', '.', '1.5'],
  ['१२', '.', '12'],
  ['1٬000', '.', undefined],
  ["1'000", '.', '1000'],
  ["1'5", '.', undefined],
  ['1½', '.', undefined],
  ['5K', '.', undefined],
  ['5 million', '.', undefined],
  ['0.01 µBTC', '.', undefined],
  ['0.002 BTC 100 USD', '.', undefined],
  ['0.002\n100', '.', undefined],
  ['10 5', '.', undefined],
  ['10-5', '.', undefined],
  ['abc', '.', undefined],
  ['', '.', ''],
  ['US$ 1 234.5', '.', '1234.5'],
  ['1 234 567,5', ',', '1234567.5'],
])('reads %j pasted over 7, where a fraction begins with "%s", as %s', (text, separator, decimal) => {
  expect(readChangedDecimal(text, false, separator)).toBe(decimal)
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
  tellRefusal('110,00', '110,0', ',', { reason: 'tooFine', maxDecimals: 1 })
  expect(onRefused).toHaveBeenLastCalledWith({ reason: 'tooFine', maxDecimals: 1, shown: '110,0' })
  telling.unsubscribe()
})
