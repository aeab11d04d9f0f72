import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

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
