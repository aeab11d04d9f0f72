import { describe, expect, it } from 'vitest'
import type { FundingMode } from '../fundingMode'
import { calculateStandardStaticFundingFees, calculateStaticFundingFees } from './fees'
import { FundingAmountType } from './kinds'

interface Case {
  mode: FundingMode
  isFiat: boolean
  feeIncluded?: boolean
  amount?: string
  fee?: string
  percentage?: string
  max?: string
  decimals?: number
}

const count = ({ fee, percentage, max, decimals = 8, ...purpose }: Case) => {
  const methodModel = { fee, fee_percentage: percentage, fee_max: max }
  const fees = calculateStaticFundingFees({ ...purpose, methodModel, fundingDecimals: decimals })
  return [fees.feeAmount, fees.totalAmount, fees.netAmount].map(String)
}

const deposit = { mode: 'deposit', isFiat: true, decimals: 2 } as const
const bank = { mode: 'withdraw', isFiat: true, decimals: 2 } as const
const coin = { mode: 'withdraw', isFiat: false } as const

describe('the fee, what leaves the account and what arrives', () => {
  it.each<[string, Case, [fee: string, total: string, net: string]]>([
    ['a share of a deposit', { ...deposit, amount: '1000', percentage: '1.5' }, ['15', '1000', '985']],
    [
      'a fixed fee and a share',
      { ...bank, amount: '100', fee: '0.35', percentage: '0.1' },
      ['0.45', '100', '99.55'],
    ],
    ['a coin on top of its fee', { ...coin, amount: '1', fee: '0.0005' }, ['0.0005', '1.0005', '1']],
    [
      'a coin with the fee in it',
      { ...coin, amount: '1', fee: '0.0005', feeIncluded: true },
      ['0.0005', '1', '0.9995'],
    ],
    [
      'a share of what arrives',
      { ...coin, amount: '102', percentage: '2', feeIncluded: true },
      ['2', '102', '100'],
    ],
    [
      'a share on top of what arrives',
      { ...coin, amount: '100', fee: '1', percentage: '2' },
      ['3', '103', '100'],
    ],
    [
      '0.3 − 0.1 without a trace of binary numbers',
      { ...bank, amount: '0.3', fee: '0.1' },
      ['0.1', '0.3', '0.2'],
    ],
    [
      'more digits than a double holds',
      { ...coin, amount: '12345678901234.12345678', fee: '0.00000001' },
      ['0.00000001', '12345678901234.12345679', '12345678901234.12345678'],
    ],
    [
      'a fee rounded up',
      { ...deposit, amount: '100', fee: '0.12345', decimals: 4 },
      ['0.1235', '100', '99.8765'],
    ],
    [
      'a fee that needs no rounding',
      { ...deposit, amount: '33.3', percentage: '10' },
      ['3.33', '33.3', '29.97'],
    ],
    [
      'a third, which no decimal holds',
      { ...coin, amount: '1', percentage: '200', feeIncluded: true, decimals: 4 },
      ['0.6667', '1', '0.3333'],
    ],
    ['a capped share', { ...bank, amount: '5000', percentage: '1', max: '10' }, ['10', '5000', '4990']],
    [
      'a cap of 0, which is none',
      { ...bank, amount: '5000', percentage: '1', max: '0' },
      ['50', '5000', '4950'],
    ],
    ['a cap above the fee', { ...bank, amount: '100', fee: '1', max: '10' }, ['1', '100', '99']],
    ['a fee above the amount', { ...bank, amount: '3', fee: '5' }, ['5', '3', '0']],
    ['no fee at all', { ...coin, amount: '0.5' }, ['0', '0.5', '0.5']],
    ['nothing typed yet', { ...coin, amount: '', fee: '0.0005' }, ['0.0005', '0.0005', '0']],
    ['rates that can’t be read', { ...bank, amount: '10', fee: 'n/a', percentage: '' }, ['0', '10', '10']],
  ])('%s', (_case, input, expected) => expect(count(input)).toEqual(expected))
})

it('never counts less than nothing as the share beyond a fixed fee', () => {
  const { feeDetails } = calculateStandardStaticFundingFees({
    inputAmount: '100',
    inputAmountType: FundingAmountType.Total,
    percentageFeeFrom: FundingAmountType.Total,
    methodModel: { fee: '5', fee_max: '2' },
    fundingDecimals: 2,
  })
  expect([feeDetails.fee, feeDetails.feePercentage].map(String)).toEqual(['5', '0'])
})
