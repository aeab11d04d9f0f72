import { useChartInteractionsContext } from '../context'
import { toShareFromTop, toShareOfWidth } from '../positions'
import type { ChartEntry } from '../types'

export const useYByEntryY = (y?: number) => {
  const { yValues } = useChartInteractionsContext()
  return y === undefined ? 0 : toShareFromTop(y, yValues)
}

/** Where an entry lies in the chart, in shares of its width and height from the top left. */
export const useCoordsByEntry = (entry?: ChartEntry) => {
  const { data } = useChartInteractionsContext()
  const y = useYByEntryY(entry?.y)
  if (!entry) return undefined
  const index = data.findIndex(other => other.x === entry.x && other.y === entry.y)
  return { x: toShareOfWidth(index, data.length), y }
}
