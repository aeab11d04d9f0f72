import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { FundingMode } from '../fundingMode'
import { atLeastZero, readDecimal, ZERO } from './decimals'
import { calculateStaticFundingFees, type FeeSchedule } from './fees'
import type { FundingLimits } from './types'

/** The shares of what is there that one tap fills in. */
export const SHARES = { '25%': 0.25, '50%': 0.5, '75%': 0.75, '100%': 1 } as const
export type Preset = keyof typeof SHARES

const NO_LIMIT = new NumberValue(Number.MAX_SAFE_INTEGER)

/** What leaves the account for a share of what is available; the fee is part of it. */
export const getPresetTotal = (preset: Preset, limit?: NumberInput | null) => {
  const ceiling = readDecimal(limit) ?? ZERO
  return (ceiling.isZero() ? NO_LIMIT : ceiling).multiply(SHARES[preset])
}

interface PresetAmount {
  total: NumberValue
  method: FeeSchedule
  maxDecimals: number
  /** As the exchange counts it. Without it, the method's rates tell. */
  fee?: NumberValue
}

/** What arrives of that total, never more than there is. */
export const getPresetAmount = ({ total, method, maxDecimals, fee }: PresetAmount) => {
  const { feeAmount } = calculateStaticFundingFees({
    mode: FundingMode.Withdraw,
    isFiat: false,
    feeIncluded: true,
    methodModel: method,
    amount: total,
    fundingDecimals: maxDecimals,
  })
  return atLeastZero(total.subtract(fee ?? feeAmount)).withDecimals(maxDecimals, true)
}

export const amountLessThanMinAmount = (amount: NumberInput = 0, minimum: NumberInput = 0) =>
  new NumberValue(amount).lt(minimum)

const isAbove = (amount: NumberValue, bound?: NumberValue) =>
  bound !== undefined && !bound.isZero() && amount.gt(bound)

/** What is wrong with a typed amount, the first thing first. */
export const getInputAmountValidationError = (
  inputAmount: string,
  { minAmount, maxAmount, rolling }: Pick<FundingLimits, 'minAmount' | 'maxAmount' | 'rolling'>,
) => {
  const amount = readDecimal(inputAmount)
  const { daily, weekly, monthly } = rolling.remaining ?? {}
  if (!amount) return 'Amount input is required'
  if (minAmount && amount.lt(minAmount)) return `Amount must be at least ${minAmount}`
  if (isAbove(amount, daily) && !(weekly && daily?.eq(weekly))) {
    return `Amount exceeds your remaining daily limit of ${daily}`
  }
  if (isAbove(amount, weekly)) return `Amount exceeds your remaining weekly limit of ${weekly}`
  if (isAbove(amount, monthly)) return `Amount exceeds your remaining monthly limit of ${monthly}`
  return isAbove(amount, maxAmount) ? `Amount must not exceed ${maxAmount}` : undefined
}
