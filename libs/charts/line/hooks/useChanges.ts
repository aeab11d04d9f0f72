/*
 * Gives the change up to the entry under the finger, in percent or as a difference. The percentage
 * is worked out again only when the data, the entry or the locale is another one by reference.
 */
import { useMemo } from 'react'
import { getPercentageChange } from '../changes'
import type { ChartEntry } from '../types'

export const usePercentageChange = (
  data: readonly ChartEntry[],
  entryAtIndex: ChartEntry | undefined,
  locale: string,
) => useMemo(() => getPercentageChange(data, entryAtIndex, locale), [data, entryAtIndex, locale])

/** From the first entry to the one under the finger. */
export const usePriceChange = ([first]: readonly ChartEntry[], entryAtIndex?: ChartEntry) =>
  first && entryAtIndex ? entryAtIndex.y - first.y : undefined
