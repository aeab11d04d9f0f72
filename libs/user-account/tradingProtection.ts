import type { TfaMethod } from '@veltra/api/enumerations'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** The second factor by which the account protects trading; absent without one. */
export const tradeTfaMethodSelector: Selector<TfaMethod | undefined> = toCome(
  'The second factor for trading',
  () => undefined,
)
export const hasTradingTfaForOrderCreationSelector: Selector<boolean> = toCome(
  'Whether orders need a second factor',
  () => false,
)
export const hasTradingTfaForOrderCancellationSelector: Selector<boolean> = toCome(
  'Whether cancellations need a second factor',
  () => false,
)
