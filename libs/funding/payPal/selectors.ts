import type { DepositMethod, DirectFundingAccount } from '@veltra/api/operations/fundingRecords'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

interface Rolling {
  max?: number
  used?: number
  period_hours?: number
}

export interface PayPalLimits {
  account_limits?: { concurrent?: Omit<Rolling, 'period_hours'>; rolling?: Rolling }
  transaction_limits?: { rolling?: Rolling }
  deposit_limit?: { max_per_deposit?: number; rolling?: Rolling }
}

/** What a deposit costs. Shares are in per cent: 2.5 is 2.5 %. */
export type PayPalFee =
  | { type: 'fixedAndPercentage'; amountFixed: number; amountPercentage: number }
  | { type: 'fixed' | 'percentage'; amount: number }
  | { type: 'zeroOrUndefined' }

const PAYPAL = 'Deposits by PayPal'

export const payPalDepositAddressSelector: Selector<DepositMethod | undefined> = toCome(
  PAYPAL,
  () => undefined,
)
export const payPalLimitsSelector: Selector<PayPalLimits | undefined> = toCome(PAYPAL, () => undefined)
export const firstActivePayPalAccountSelector: Selector<DirectFundingAccount | undefined> = toCome(
  PAYPAL,
  () => undefined,
)
const isNeverSupported = () => false
export const isAssetPayPalSupportedSelector: Selector<(assetId: string) => boolean> = toCome(
  PAYPAL,
  () => isNeverSupported,
)
const FREE: PayPalFee = { type: 'zeroOrUndefined' }
export const payPalFeeSelector: Selector<PayPalFee> = toCome(PAYPAL, () => FREE)
