import type { IntervalKey } from '@veltra/portfolio/history/ranges'

type Span = 'daily' | 'weekly' | 'monthly'

const SPANS: Partial<Record<IntervalKey, Span>> = { '1Y': 'weekly', ALL: 'monthly' }

/** How long each bar of the chart of profits and losses lasts. */
export const getPnlSpan = (interval: IntervalKey): Span => SPANS[interval] ?? 'daily'
