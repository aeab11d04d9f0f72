import { useMemo } from 'react'
import { partition } from 'es-toolkit/array'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import type { SearchRecord } from '../state/searchIds'
import { toMarketRow } from '../state/searchMarkets'

const POPULAR_IDS: readonly string[] = ['XBTUSD', 'ETHUSD']
const MORE_POPULAR = 3

/** What a user may look for before any search. */
export const usePopularMarkets = (records: readonly SearchRecord[]): readonly MarketRow[] =>
  useMemo(() => {
    const [always, others] = partition(
      records.filter(({ quote }) => quote === 'USD'),
      ({ assetPairId }) => POPULAR_IDS.includes(assetPairId),
    )
    return [...always, ...others.slice(0, MORE_POPULAR)].map(toMarketRow)
  }, [records])
