import { PercentFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import type { ChartEntry, PercentageChange } from './types'

const DECIMALS = { minFractions: 2, maxFractions: 2 }

/** What came of the first entry. A change from zero has no percentage. */
export const getPercentageChange = (
  data: readonly ChartEntry[],
  entryAtIndex: ChartEntry | undefined,
  locale: string,
): PercentageChange | undefined => {
  const [first, last] = [data[0], data.at(-1)]
  if (!first?.y || !last || !entryAtIndex) return undefined
  const formatter = new PercentFormatter(locale || 'en', DECIMALS)
  const getChange = ({ y }: ChartEntry) => (y - first.y) / Math.abs(first.y)
  const format = (change: number) => (change > 0 ? '+' : '') + formatter.format(change)
  const [change, initialChange] = [getChange(entryAtIndex), getChange(last)]
  return {
    value: change * 100,
    valueFormatted: format(change),
    initialValue: initialChange * 100,
    initialValueFormatted: format(initialChange),
  }
}
