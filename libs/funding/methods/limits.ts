import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { FundingMode } from '../fundingMode'
import { getPlaidEUConfig } from './constants'
import { NO_MAXIMUM } from './convertAccountLimits'
import { largest, readDecimal, smallest } from './decimals'
import { calculateStaticFundingFees, getDefaultInputAmountType } from './fees'
import { FundingAmountType, type FundingFlowKey } from './kinds'
import { calculateRollingLimits, getMethodDepositLimits, readEither } from './rollingLimits'
import type { FundingAssetInfo, FundingLimits, FundingMethodRecord, PlaidSchema } from './types'

/** Withdrawals are bounded even where nothing else bounds them. */
const WITHDRAWAL_BOUNDS = {
  min: new NumberValue('0.0000000001'),
  max: new NumberValue(Number.MAX_SAFE_INTEGER),
}
const TIER_WITHOUT_SUGGESTIONS = 3

interface LimitsInput {
  mode: FundingMode
  methodModel: FundingMethodRecord
  /** The account's, in the method's asset. */
  limits?: AccountLimits
  assetInfo: Pick<FundingAssetInfo, 'isFiat' | 'fundingDecimals'>
  flowKey?: FundingFlowKey
  plaidSchema?: PlaidSchema
}

const getAccountMaximum = (mode: FundingMode, { limit }: AccountLimits = {}) => {
  const isUnbounded = mode === FundingMode.Deposit && limit?.maximum === NO_MAXIMUM
  return smallest(readDecimal(limit?.limit), isUnbounded ? undefined : readDecimal(limit?.maximum))
}

/** With the fee in all amounts. */
export const calculateMaxAndMinLimits = ({ mode, methodModel, limits }: Omit<LimitsInput, 'assetInfo'>) => {
  const rolling = calculateRollingLimits(methodModel, limits)
  const bounds = mode === FundingMode.Withdraw ? WITHDRAWAL_BOUNDS : undefined
  const ofMethod = (name: string) => readDecimal(readEither(methodModel.limits, name))

  const maxAmountFromMethod = smallest(
    readDecimal(methodModel.max_amount),
    ofMethod('maximum'),
    getMethodDepositLimits(methodModel).maxPerDeposit,
  )
  const maxAmountFromLimits = getAccountMaximum(mode, limits)
  const { daily, weekly, monthly, other } = rolling.remaining ?? {}
  const remainingFromRolling = smallest(daily, weekly, monthly, other?.value)
  return {
    minAmount: largest(readDecimal(methodModel.min_amount), ofMethod('minimum'), bounds?.min),
    maxAmount: smallest(maxAmountFromLimits, maxAmountFromMethod, remainingFromRolling, bounds?.max),
    maxAmountDetails: { maxAmountFromLimits, maxAmountFromMethod, remainingFromRolling },
    rolling,
  }
}

const getIsVerificationSuggested = ({ tier, remaining }: AccountLimits = {}, maximum?: NumberValue) => {
  const isVerified = tier?.verified === true && (tier.tier ?? 0) >= TIER_WITHOUT_SUGGESTIONS
  const left = readDecimal(remaining?.daily)
  return !isVerified && left !== undefined && !left.isZero() && maximum?.gt(left) === true
}

/**
 * The least and the most that the user may enter. Where the user enters what is to arrive, the fee is taken off: by the
 * method's rates or, with `getNetAmount`, as the exchange counts it.
 */
export const calculateFundingLimits = (
  input: LimitsInput,
  getNetAmount: (total: NumberValue) => NumberValue | undefined = () => undefined,
): FundingLimits => {
  const { mode, methodModel, limits, assetInfo, flowKey, plaidSchema } = input
  const { isFiat, fundingDecimals } = assetInfo
  const { minAmount, maxAmount, ...total } = calculateMaxAndMinLimits(input)
  const type = getDefaultInputAmountType({ mode, isFiat })
  const countStatically = (amount: NumberValue) =>
    calculateStaticFundingFees({ mode, isFiat, feeIncluded: true, methodModel, amount, fundingDecimals })
      .netAmount
  const toEntered = (amount?: NumberValue) =>
    amount && type === FundingAmountType.Net ? (getNetAmount(amount) ?? countStatically(amount)) : amount

  return {
    ...total,
    minAmount: toEntered(minAmount),
    maxAmount:
      getPlaidEUConfig({ asset: methodModel.asset, flowKey, plaidSchema })?.maximum ?? toEntered(maxAmount),
    isVerificationSuggested: getIsVerificationSuggested(limits, total.maxAmountDetails.maxAmountFromLimits),
    type,
  }
}
