import { createLoadingSelector } from '@veltra/framework/loading'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { loadAllDepositMethods } from './actions'

export const isDepositMethodsLoadingSelector = createLoadingSelector(loadAllDepositMethods)
export const hasDepositMethodsSelector: Selector<boolean> = toCome('The ways to deposit', () => true)

// Which ways to deposit are switched on.

export const payPalDepositsEnabledSelector: Selector<boolean> = toCome('Deposits by PayPal', () => false)
export const plaidUSDepositsEnabledSelector: Selector<boolean> = toCome(
  'Deposits from linked banks in the USA',
  () => false,
)
export const plaidSepaInstantEnabledSelector: Selector<boolean> = toCome(
  'Instant deposits from linked banks in Europe',
  () => false,
)
