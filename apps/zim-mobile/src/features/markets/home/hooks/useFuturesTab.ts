import { useMemo } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { assetPairsFuturesSelector } from '@veltra/futures/slice/markets'
import { futuresInstrumentsSelector } from '@veltra/market-data/futures'
import { resetFilters } from '@veltra/market-data/homeFilters'
import { useTickers } from '@veltra/market-data/tickers/hooks'
import type { TickerField } from '@veltra/market-data/tickers/streams'
import type { HomeTabData } from '../HomeTabData'

const THROTTLE_MS = 30_000
const FIELDS: readonly TickerField[] = ['volume']

/** The tickers of all futures are subscribed only while the tab is open. */
export const useFuturesTab = (isOpen: boolean): HomeTabData => {
  const dispatch = useDispatch()
  const assetPairs = useSelector(assetPairsFuturesSelector)
  const hasNoResults = !!useSelector(futuresInstrumentsSelector)?.length && assetPairs.length === 0
  const tickerList = useMemo(() => assetPairs.map(({ assetPairId }) => [assetPairId] as const), [assetPairs])
  const { tickers } = useTickers(tickerList, {
    enabled: isOpen,
    throttleMs: THROTTLE_MS,
    subscribeTo: FIELDS,
  })
  return {
    assetPairs,
    hasNoData: !hasNoResults && (assetPairs.length === 0 || Object.keys(tickers).length === 0),
    hasNoResults,
    onClearSettings: () => void dispatch(resetFilters('Futures')),
    period: '24h',
    sortBy: 'volume',
  }
}
