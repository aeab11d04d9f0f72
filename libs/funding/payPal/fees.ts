import { NumberValue } from '@veltra/framework/NumberValue'
import { roundUp } from '../methods/decimals'
import type { PayPalFee } from './selectors'

const CENTS = 2

/** Up to the next cent. */
const getShare = (amount: number, percentage: number) =>
  roundUp(new NumberValue(amount).multiply(percentage).divide(100), CENTS)

const getFee = (amount: number, fee: PayPalFee) => {
  switch (fee.type) {
    case 'fixedAndPercentage':
      return getShare(amount, fee.amountPercentage).add(fee.amountFixed)
    case 'percentage':
      return getShare(amount, fee.amount)
    case 'fixed':
      return new NumberValue(fee.amount)
    case 'zeroOrUndefined':
      return new NumberValue(0)
  }
}

export const getFeeFromAmount = (amount: number, fee: PayPalFee) => getFee(amount, fee).toNumber()

/** What arrives. */
export const getAmountAfterFees = (amount: number, fee: PayPalFee) =>
  new NumberValue(amount).subtract(getFee(amount, fee)).toNumber()
