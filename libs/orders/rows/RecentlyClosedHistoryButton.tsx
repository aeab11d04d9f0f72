import type { ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'

/** Leads to all closed orders. */
export const RecentlyClosedHistoryButton = toCome(
  'The button to the closed orders',
  (_props: { disabled?: boolean }): ReactNode => null,
)
