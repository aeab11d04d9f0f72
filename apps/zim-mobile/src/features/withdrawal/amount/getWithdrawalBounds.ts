import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { FundingMode } from '@veltra/funding/fundingMode'
import { atLeastZero, readDecimal, smallest, ZERO } from '@veltra/funding/methods/decimals'
import { calculateStaticFundingFees } from '@veltra/funding/methods/fees'
import { getMaxCryptoWithdrawalAmount } from './getMaxCryptoWithdrawalAmount'

interface Situation {
  isFiat: boolean
  method: WithdrawalMethod
  /** What the user has. */
  balance: NumberInput
  /** What the account may still withdraw. */
  limit: NumberInput
  fundingDecimals: number
  /** The fee of all that there is, where the exchange has named it. */
  quotedMaximum?: NumberValue
}

/**
 * The least and the most that the user may enter: with the fee for a currency, without it for a coin. `needed` is what leaves
 * the account with the least.
 */
export const getWithdrawalBounds = ({
  isFiat,
  method,
  balance,
  limit,
  fundingDecimals,
  quotedMaximum,
}: Situation) => {
  const least = readDecimal(method.min_amount) ?? ZERO
  const most =
    smallest(new NumberValue(balance), new NumberValue(limit), readDecimal(method.max_amount)) ?? ZERO
  if (isFiat) {
    const maximum = atLeastZero(most).withDecimals(fundingDecimals, true)
    return { minimum: least, maximum, needed: least }
  }

  const schedule = { mode: FundingMode.Withdraw, isFiat, methodModel: method, fundingDecimals }
  const { netAmount } = calculateStaticFundingFees({ ...schedule, feeIncluded: true, amount: least })
  const counted = getMaxCryptoWithdrawalAmount({ limit: most, method, maxDecimals: fundingDecimals })
  return {
    minimum: netAmount,
    // A limit of 0 would count as none.
    maximum: most.gt(0) ? (smallest(counted, quotedMaximum) ?? counted) : ZERO,
    needed: calculateStaticFundingFees({ ...schedule, amount: netAmount }).totalAmount,
  }
}
