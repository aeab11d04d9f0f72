import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** How much may be paid in from linked banks. Amounts are decimal texts. */
export interface PlaidLimits {
  accountLimits?: { concurrent?: { max?: number; used?: number } }
  depositLimits?: { maxPerDeposit?: string; rolling?: { max?: string; used?: string; periodHours?: number } }
  /** Unix seconds. */
  effectiveDateEstimate?: number
  dynamicWithdrawalHoldDays?: number
}

const LINKED_BANKS = 'Deposits from linked banks in the USA'

export const plaidUSDepositsEnabledSelector: Selector<boolean> = toCome(LINKED_BANKS, () => false)
export const plaidUSDepositAddressSelector: Selector<DepositMethod | undefined> = toCome(
  LINKED_BANKS,
  () => undefined,
)
export const plaidUSAssetIdSelector: Selector<string | undefined> = state =>
  plaidUSDepositAddressSelector(state)?.asset
export const isPlaidUSAvailableSelector: Selector<boolean> = state =>
  plaidUSDepositsEnabledSelector(state) && plaidUSDepositAddressSelector(state) !== undefined
export const hasPlaidAccountsSelector: Selector<boolean> = toCome(LINKED_BANKS, () => false)
export const plaidLimitsSelector: Selector<PlaidLimits | undefined> = toCome(LINKED_BANKS, () => undefined)
