import type { HistoryGroupName } from '@veltra/futures/history/groupHistoryItems'

/** What has happened in one period, newest first. */
export interface HistoryGroup<Item> {
  readonly name: HistoryGroupName
  readonly trades: readonly Item[]
}

export const createHistoryGroup = <Item>(
  trades: readonly Item[],
  name: HistoryGroupName,
): HistoryGroup<Item> => ({
  name,
  trades,
})
