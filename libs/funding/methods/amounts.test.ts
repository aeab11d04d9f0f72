import { expect, it } from 'vitest'
import { getInputAmountValidationError, getPresetAmount, getPresetTotal, type Preset } from './amounts'
import { readDecimal } from './decimals'

it.each<[Preset, string | undefined, string, string]>([
  ['50%', '1', '0.0005', '0.4995'],
  ['25%', '0.3', '0.1', '0'],
  ['100%', '12345678901234.12345678', '0.00000001', '12345678901234.12345677'],
  ['75%', undefined, '0', '6755399441055743.25'],
])('fills in %s of %s less a fee of %s: %s', (preset, limit, fee, amount) => {
  const total = getPresetTotal(preset, limit)
  expect(String(getPresetAmount({ total, method: { fee }, maxDecimals: 8 }))).toBe(amount)
})

it.each([
  ['', {}, 'Amount input is required'],
  ['5', {}, 'Amount must be at least 10'],
  ['150', { daily: '100', weekly: '100' }, 'Amount exceeds your remaining weekly limit of 100'],
  ['150', { daily: '100', weekly: '500' }, 'Amount exceeds your remaining daily limit of 100'],
  ['250', { daily: '0' }, 'Amount must not exceed 200'],
  ['200', {}, undefined],
])('says of %s with %o left: %s', (amount, left: Record<string, string>, message) => {
  const remaining = { daily: readDecimal(left.daily), weekly: readDecimal(left.weekly) }
  const limits = { minAmount: readDecimal(10), maxAmount: readDecimal(200), rolling: { remaining } }
  expect(getInputAmountValidationError(amount, limits)).toBe(message)
})
