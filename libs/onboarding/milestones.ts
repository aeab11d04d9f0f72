import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** Null until orders and trades are known. */
export const userHasNotTradedSelector: Selector<boolean | null> = toCome(
  'Whether the user has traded',
  () => null,
)
