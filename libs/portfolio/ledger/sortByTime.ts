import type { LedgerEntry } from './entries'

const timeOf = ({ time }: LedgerEntry) => time?.getTime() ?? 0

/** Newest first. */
export const sortByTime = (entries: readonly LedgerEntry[]): readonly LedgerEntry[] =>
  entries.toSorted((one, other) => timeOf(other) - timeOf(one))
