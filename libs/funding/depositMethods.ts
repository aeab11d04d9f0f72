import type { Selector } from '@veltra/framework/state'

// Which ways to deposit are switched on. There are none yet.

export const payPalDepositsEnabledSelector: Selector<boolean> = () => false
export const plaidUSDepositsEnabledSelector: Selector<boolean> = () => false
export const plaidSepaInstantEnabledSelector: Selector<boolean> = () => false
