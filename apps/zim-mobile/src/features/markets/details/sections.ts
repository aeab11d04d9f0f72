import type { ReactElement } from 'react'

/** The rows that a tab shows in the list of the screen, and how. */
export interface SectionRecord<Row = unknown> {
  readonly data: readonly Row[]
  // Methods, so that the screen can hold sections of any kind of row.
  renderItem(info: { item: Row; index: number }): ReactElement | null
  keyExtractor(row: Row, index: number): string
}

/**
 * A section draws nothing itself. Whenever its rows change it hands its record to the screen, in a layout effect, so that
 * nobody sees the rows from before.
 */
export interface SectionProps {
  setStateData: (record: SectionRecord) => void
}

export const EMPTY_SECTION: SectionRecord = Object.freeze({
  data: [],
  renderItem: () => null,
  keyExtractor: () => '',
})

export type TopTab = 'chart' | 'orderbook' | 'depth' | 'markettrades'
export type MidTab = 'orders' | 'positions' | 'balances' | 'trades'
export type BottomTab = 'priceAlerts' | 'overview' | 'allPairs'
