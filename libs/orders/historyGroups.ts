/** How far back a list of the past reaches, on the calendar of the device. */
export type HistoryPeriod = 'today' | 'thisMonth' | 'older'

export interface HistoryGroup<Item> {
  readonly name: HistoryPeriod
  readonly trades: readonly Item[]
}
