import { expect, it } from 'vitest'
import { getMaxCryptoWithdrawalAmount } from './getMaxCryptoWithdrawalAmount'
import { getWithdrawalBounds } from './getWithdrawalBounds'

it.each([
  ['100', { fee: '1', fee_percentage: '1' }, 2, '98.01'],
  ['100', { fee: '1', fee_percentage: '1', fee_max: '1.5' }, 2, '98.5'],
  ['0.5', { fee: '0.0002' }, 8, '0.4998'],
  ['0.123456789', undefined, 8, '0.12345678'],
  ['0.1', { fee: '1' }, 8, '0'],
  [undefined, undefined, 8, '9007199254740991'],
])('lets so much of %s arrive that the fee fits in', (limit, method, maxDecimals, most) => {
  expect(String(getMaxCryptoWithdrawalAmount({ limit, method, maxDecimals }))).toBe(most)
})

const coin = { name: 'Bitcoin', asset: 'XBT', min_amount: '0.001', max_amount: '2', fee: '0.0005' }
const bank = { name: 'SEPA', asset: 'EUR', min_amount: '5', fee: '1' }

it.each([
  ['by the balance', coin, '0.1', '1', ['0.0005', '0.0995', '0.001']],
  ['by the limit of the account', coin, '9', '1', ['0.0005', '0.9995', '0.001']],
  ['by the method', coin, '9', '9', ['0.0005', '1.9995', '0.001']],
  ['to nothing, when nothing is left', coin, '9', '0', ['0.0005', '0', '0.001']],
  ['to nothing, when the fee takes all', { ...coin, fee: '0.2' }, '0.1', '1', ['0', '0', '0.2']],
  ['with the fee in it, for a currency', bank, '100.129', '500', ['5', '100.12', '5']],
])('bounds an amount %s', (_, method, balance, limit, bounds) => {
  const isFiat = method === bank
  const found = getWithdrawalBounds({ isFiat, method, balance, limit, fundingDecimals: isFiat ? 2 : 8 })
  expect([found.minimum, found.maximum, found.needed].map(String)).toEqual(bounds)
})
