import { expect, it } from 'vitest'
import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FundingMode } from '../fundingMode'
import { convertAccountLimits } from './convertAccountLimits'
import { calculateFundingLimits } from './limits'
import type { FundingMethodRecord } from './types'

const FIAT = { isFiat: true, fundingDecimals: 2 }
const COIN = { isFiat: false, fundingDecimals: 8 }

const limitsOf = (
  mode: FundingMode,
  method: Partial<FundingMethodRecord>,
  limits?: AccountLimits,
  assetInfo = FIAT,
) => {
  const methodModel = { name: 'Method', asset: 'EUR', ...method }
  return calculateFundingLimits({ mode, methodModel, limits, assetInfo })
}

const rolling = (deposit: object) => ({ information: [{ miscellaneous: { deposit_limit: deposit } }] })

it.each<[string, Parameters<typeof limitsOf>, [least?: string, most?: string]]>([
  ['nothing bounds a deposit', ['deposit', {}], [undefined, undefined]],
  ['technical bounds of a withdrawal', ['withdraw', {}], ['0.0000000001', '9007199254740991']],
  ['the method’s own', ['deposit', { limits: { minimum: '10', maximum: '500' } }], ['10', '500']],
  [
    'the tighter of method and account',
    ['withdraw', { min_amount: '5', max_amount: '900' }, { limit: { maximum: '700' } }],
    ['5', '700'],
  ],
  [
    'what is left of the day',
    ['deposit', {}, { limit: { daily: '1000' }, remaining: { daily: '250.10', weekly: '4000' } }],
    [undefined, '250.1'],
  ],
  [
    'a lifetime that is nearly used up',
    ['deposit', {}, { remaining: { daily: '100', lifetime: '1' } }],
    [undefined, '100'],
  ],
  [
    'what is left of the method’s window',
    ['deposit', rolling({ max_per_deposit: 2000, rolling: { max: 10_000, used: 9000, period_hours: 168 } })],
    [undefined, '1000'],
  ],
  [
    'a window of an odd length',
    ['deposit', rolling({ maxPerDeposit: 2000, rolling: { max: 500, used: 100, periodHours: 48 } })],
    [undefined, '400'],
  ],
  [
    'the account’s way to write that there is no maximum',
    ['deposit', {}, { limit: { maximum: '99999999.99999999' } }],
    [undefined, undefined],
  ],
  [
    'a coin, whose limits count the fee',
    ['withdraw', { min_amount: '0.001', fee: '0.0005' }, { limit: { maximum: '1' } }, COIN],
    ['0.0005', '0.9995'],
  ],
  [
    'a coin whose fee is above the minimum',
    ['withdraw', { min_amount: '0.001', fee: '0.002' }, { limit: { maximum: '1' } }, COIN],
    ['0', '0.998'],
  ],
])('bounds amounts by %s', (_case, input, expected) => {
  const { minAmount, maxAmount } = limitsOf(...input)
  expect([minAmount?.toString(), maxAmount?.toString()]).toEqual(expected)
})

it('takes the fee off a coin’s limits as the exchange counts it, where that is known', () => {
  const { minAmount, maxAmount } = calculateFundingLimits(
    {
      mode: 'withdraw',
      methodModel: { name: 'Bitcoin', asset: 'BTC', min_amount: '0.001', max_amount: '2', fee: '0.0005' },
      assetInfo: COIN,
    },
    total => (total.eq(2) ? new NumberValue('1.99') : undefined),
  )
  expect([minAmount, maxAmount].map(String)).toEqual(['0.0005', '1.99'])
})

it.each<[string, AccountLimits, boolean]>([
  ['has more to gain', { tier: { tier: 2, verified: true }, remaining: { daily: '5000' } }, true],
  ['is fully verified', { tier: { tier: 3, verified: true }, remaining: { daily: '5000' } }, false],
  ['has used up the day', { tier: { tier: 2, verified: true }, remaining: { daily: '0' } }, false],
  ['is bound by nothing of the day', { tier: { tier: 1 } }, false],
])('suggests a higher verification or not to who %s', (_case, limits, isSuggested) => {
  const { isVerificationSuggested } = limitsOf('withdraw', {}, { ...limits, limit: { maximum: '10000' } })
  expect(isVerificationSuggested).toBe(isSuggested)
})

it('holds nobody back by limits in another currency whose price isn’t known', () => {
  const limits = { limit: { asset: 'USD', daily: '100' }, remaining: { daily: '50' } }
  expect(limitsOf('deposit', {}, convertAccountLimits(limits, 150)).maxAmount?.toString()).toBe('7500')
  expect(limitsOf('deposit', {}, convertAccountLimits(limits, null)).maxAmount).toBeUndefined()
  const unbounded = { limit: { asset: 'USD', maximum: '99999999.99999999' } }
  expect(limitsOf('deposit', {}, convertAccountLimits(unbounded, 150)).maxAmount).toBeUndefined()
})
