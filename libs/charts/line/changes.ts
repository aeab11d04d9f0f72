import { isNearZero } from '@veltra/app-shared/formatting/isNearZero'
import { PercentFormatter, toNumberLocale } from '@veltra/app-shared/formatting/numberFormatter'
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
  const formatter = new PercentFormatter(toNumberLocale(locale || 'en'), DECIMALS)
  const getChange = ({ y }: ChartEntry) => {
    const change = (y - first.y) / Math.abs(first.y)
    // What shows as nothing is neither a gain nor a loss.
    return isNearZero(change * 100) ? 0 : change
  }
  const format = (change: number) => (change > 0 ? '+' : '') + formatter.format(change)
  const [change, initialChange] = [getChange(entryAtIndex), getChange(last)]
  return {
    value: change * 100,
    valueFormatted: format(change),
    initialValue: initialChange * 100,
    initialValueFormatted: format(initialChange),
  }
}
