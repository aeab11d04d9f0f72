import { calculateStaticFundingFees } from '@veltra/funding/methods/fees'
import { getMode, type InteracMethod } from '../ways'

/** What the exchange keeps of an amount, and what arrives of it. */
export const getInteracFees = (amount: number, method: InteracMethod) =>
  calculateStaticFundingFees({
    mode: getMode(method),
    isFiat: true,
    feeIncluded: true,
    methodModel: method,
    amount,
    fundingDecimals: 2,
  })
