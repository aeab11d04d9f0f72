import type { ChartActiveEvent } from '@veltra/charts/line/types'

/** What a chart tells the header of its page. */
export interface ChartReading {
  /** A point is being scrubbed. */
  isChartActive: boolean
  /** The value of that point, or of the last one. */
  balance: string
  /** With its sign: up to the point that is scrubbed, else over the whole series. */
  percentChange: string | null
  percentChangeColor: 'positive' | 'negative' | 'neutral'
}

export const NOTHING_READ: ChartReading = {
  isChartActive: false,
  balance: '',
  percentChange: null,
  percentChangeColor: 'neutral',
}

const getTone = (change: number): ChartReading['percentChangeColor'] => {
  if (change === 0) return 'neutral'
  return change > 0 ? 'positive' : 'negative'
}

const readChange = ({ isActive, percentageChange: change }: ChartActiveEvent) => {
  if (!change) return { percentChange: null }
  return isActive
    ? { percentChange: change.valueFormatted, percentChangeColor: getTone(change.value) }
    : { percentChange: change.initialValueFormatted, percentChangeColor: getTone(change.initialValue) }
}

export const readChart = (
  last: ChartReading,
  event: ChartActiveEvent,
  formatBalance: (value: number) => string,
): ChartReading => {
  const { isActive, entryAtIndex } = event
  if (!isActive) return { ...last, ...readChange(event), isChartActive: false }
  if (!entryAtIndex) return last
  return { ...last, ...readChange(event), isChartActive: true, balance: formatBalance(entryAtIndex.y) }
}
