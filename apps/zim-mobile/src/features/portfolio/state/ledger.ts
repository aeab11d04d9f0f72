import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** Null until the first entries have been asked for. */
export const hasLedgersEntriesSelector: Selector<boolean | null> = toCome(
  'Whether the ledger has entries',
  () => null,
)
