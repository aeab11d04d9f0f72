import type { Selector } from '@veltra/framework/state'

/** Null until the first entries have been asked for. */
export const hasLedgersEntriesSelector: Selector<boolean | null> = () => null
