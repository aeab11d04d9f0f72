import type { WithdrawalFee } from '@veltra/api/operations/fundingRecords'
import type { NumberInput, NumberValue } from '@veltra/framework/NumberValue'
import { FundingMode } from '../fundingMode'
import { atLeastZero, readDecimal, roundUp, smallest, ZERO } from './decimals'
import { FeesCalculationMode, FundingAmountType } from './kinds'
import type { FundingFees, FundingMethodFees } from './types'

/** The rates, as the exchange sends them. */
export interface FeeSchedule {
  fee?: unknown
  fee_percentage?: unknown
  /** Absent or 0: no cap. */
  fee_max?: unknown
}

export const getMethodFees = ({ fee, fee_percentage, fee_max }: FeeSchedule): FundingMethodFees => {
  const feeFixed = readDecimal(fee) ?? ZERO
  const feePercentage = readDecimal(fee_percentage) ?? ZERO
  const feeMax = readDecimal(fee_max)
  return {
    feeFixed,
    feePercentage,
    feeMax: feeMax?.isZero() ? undefined : feeMax,
    hasAnyFees: !feeFixed.isZero() || !feePercentage.isZero(),
  }
}

interface Purpose {
  mode: FundingMode
  isFiat?: boolean
  /** The user has said that the amount holds the fee. */
  feeIncluded?: boolean
}

/** What a typed amount means. */
export const getDefaultInputAmountType = ({ mode, isFiat, feeIncluded }: Purpose) =>
  feeIncluded || isFiat || mode === FundingMode.Deposit ? FundingAmountType.Total : FundingAmountType.Net

/** Of what the percentage is taken. */
export const getDefaultPercentageFeeFromAmountType = ({ mode, isFiat }: Purpose) =>
  getDefaultInputAmountType({ mode, isFiat })

interface StandardFees {
  inputAmount: unknown
  inputAmountType: FundingAmountType
  percentageFeeFrom: FundingAmountType
  methodModel: FeeSchedule
  fundingDecimals: number
}

const getTotalFees = (
  amount: NumberValue,
  { feeFixed, feePercentage }: FundingMethodFees,
  { inputAmountType, percentageFeeFrom }: Pick<StandardFees, 'inputAmountType' | 'percentageFeeFrom'>,
) => {
  const rate = feePercentage.divide(100)
  // The amount holds the fee, of which the percentage is not taken.
  const isFeeLeftOut =
    inputAmountType === FundingAmountType.Total && percentageFeeFrom === FundingAmountType.Net
  if (!isFeeLeftOut) return amount.multiply(rate).add(feeFixed)
  return amount.subtract(amount.subtract(feeFixed).divide(rate.add(1)))
}

export const calculateStandardStaticFundingFees = ({
  inputAmount,
  inputAmountType,
  percentageFeeFrom,
  methodModel,
  fundingDecimals,
}: StandardFees): FundingFees => {
  const amount = readDecimal(inputAmount) ?? ZERO
  const rates = getMethodFees(methodModel)
  const counted = roundUp(
    getTotalFees(amount, rates, { inputAmountType, percentageFeeFrom }),
    fundingDecimals,
  )
  const feeAmount = atLeastZero(smallest(counted, rates.feeMax) ?? counted)
  const totalAmount = atLeastZero(
    inputAmountType === FundingAmountType.Total ? amount : amount.add(feeAmount),
  )
  return {
    inputAmount: amount,
    feeAmount,
    totalAmount,
    netAmount: atLeastZero(totalAmount.subtract(feeAmount)),
    feeDetails: { fee: rates.feeFixed, feePercentage: atLeastZero(feeAmount.subtract(rates.feeFixed)) },
    calculationMode: FeesCalculationMode.Static,
  }
}

interface StaticFees extends Purpose {
  methodModel: FeeSchedule
  amount?: NumberInput
  fundingDecimals: number
}

/**
 * The fee of an amount by the method's rates, exact to the last decimal:
 *
 *   calculateStaticFundingFees({ mode, isFiat, methodModel, amount: '100', fundingDecimals: 8 }).netAmount
 */
export const calculateStaticFundingFees = ({
  methodModel,
  amount,
  fundingDecimals,
  ...purpose
}: StaticFees) =>
  calculateStandardStaticFundingFees({
    inputAmount: amount,
    inputAmountType: getDefaultInputAmountType(purpose),
    percentageFeeFrom: getDefaultPercentageFeeFromAmountType(purpose),
    methodModel,
    fundingDecimals,
  })

/** The fee as the exchange has counted it for an amount. */
export const readWithdrawalFee = (
  { fee_amount, total_amount, net_amount, fee_details = {} }: WithdrawalFee,
  inputAmount: NumberValue,
  feeToken?: string,
): FundingFees => {
  const read = (value: unknown) => atLeastZero(readDecimal(value) ?? ZERO)
  return {
    inputAmount,
    feeAmount: read(fee_amount),
    totalAmount: read(total_amount),
    netAmount: read(net_amount),
    feeDetails: { fee: read(fee_details.fee), feePercentage: read(fee_details.fee_percentage) },
    feeToken,
    feeTokenExpired: false,
    calculationMode: FeesCalculationMode.Dynamic,
  }
}
