/*
 * Derives what the rest of the app needs to know about PayPal deposits from the `payPal` part of
 * the state. The deposit method is the common source: its asset decides which currency is
 * supported, and its fee fields become a PayPalFee that callers can switch on. The derived values
 * are memoised, so they keep their identity until their input changes.
 */
import { createSelector } from 'reselect'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import { createServiceMethodSelector } from '../deposits/selectors'
import './reducer'

/** What a deposit costs. Shares are in per cent: 2.5 is 2.5 %. */
export type PayPalFee =
  | { type: 'fixedAndPercentage'; amountFixed: number; amountPercentage: number }
  | { type: 'fixed' | 'percentage'; amount: number }
  | { type: 'zeroOrUndefined' }

/**
 * While `accounts` is null or undefined this gives the shared EMPTY_ARRAY, so readers can index
 * the result without a check.
 */
export const activePayPalAccountsSelector = createSelector(
  [({ payPal }: RootState) => payPal.accounts],
  accounts => accounts?.filter(({ status }) => status === 'active') ?? EMPTY_ARRAY,
)
export const firstActivePayPalAccountSelector = (state: RootState) => activePayPalAccountsSelector(state)[0]

export const payPalDepositAddressSelector = createServiceMethodSelector(({ payPal }) => payPal.depositAddress)
export const payPalLimitsSelector = ({ payPal }: RootState) => payPal.limits

/**
 * Number takes texts and numbers alike, and a missing part counts as 0. A fee of '0.25' with a
 * fee_percentage of '1.5' gives amountFixed 0.25 and amountPercentage 1.5; with a fee of '0' it
 * gives type 'percentage' and amount 1.5. The default {} stands in while there is no method.
 */
const describeFee = ({ fee, fee_percentage }: Partial<DepositMethod> = {}): PayPalFee => {
  const [fixed, percentage] = [Number(fee ?? 0), Number(fee_percentage ?? 0)]
  if (fixed > 0 && percentage > 0) {
    return { type: 'fixedAndPercentage', amountFixed: fixed, amountPercentage: percentage }
  }
  if (fixed > 0) return { type: 'fixed', amount: fixed }
  return percentage > 0 ? { type: 'percentage', amount: percentage } : { type: 'zeroOrUndefined' }
}
export const payPalFeeSelector = createSelector([payPalDepositAddressSelector], describeFee)

/** Gives a function of an exchange code. */
export const isAssetPayPalSupportedSelector = createSelector(
  [payPalDepositAddressSelector],
  method => (assetId: string) => method?.asset === assetId,
)

/** What a deposit of this currency talks to PayPal with. Of another one it is of no use. */
export const payPalClientSelector = ({ payPal }: RootState, { assetId }: { assetId: string }) => {
  const client = payPal.initializeAccountResponse
  return client?.asset === assetId ? client.payload : undefined
}

export const payPalErrorSelector = ({ payPal }: RootState) => payPal.failure
export const payPalDepositOutcomeSelector = ({ payPal }: RootState) => payPal.depositOutcome
