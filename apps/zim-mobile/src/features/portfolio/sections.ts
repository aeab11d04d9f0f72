import type { ReactElement, ReactNode } from 'react'

/**
 * A part of a page's list: its title, its rows and what closes it. A hook makes it; what there is nothing to show of is
 * absent, not empty.
 */
export interface PortfolioSection<Row = unknown> {
  title: ReactNode
  data: readonly Row[]
  // Methods, so that a page can hold sections of any kind of row.
  renderItem(info: { item: Row; index: number }): ReactElement | null
  keyExtractor(row: Row, index: number): string
  footer?: ReactNode
  /** Shown at the end of the title's row. */
  rightActionButton?: ReactNode
  testID?: string
  /** Its rows bring their own surfaces. */
  isBare?: boolean
}
