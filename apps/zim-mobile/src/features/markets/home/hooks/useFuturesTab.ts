import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { assetPairsFuturesSelector } from '@veltra/futures/slice/markets'
import { useTickers } from '@veltra/market-data/tickers/hooks'
import type { TickerField } from '@veltra/market-data/tickers/streams'
import type { HomeTabData } from '../HomeTabData'

const THROTTLE_MS = 30_000
const FIELDS: readonly TickerField[] = ['volume']
const keepSettings = () => undefined

/** The tickers of all futures are subscribed only while the tab is open. */
export const useFuturesTab = (isOpen: boolean): HomeTabData => {
  const assetPairs = useSelector(assetPairsFuturesSelector)
  const tickerList = useMemo(() => assetPairs.map(({ assetPairId }) => [assetPairId] as const), [assetPairs])
  const { tickers } = useTickers(tickerList, {
    enabled: isOpen,
    throttleMs: THROTTLE_MS,
    subscribeTo: FIELDS,
  })
  return {
    assetPairs,
    hasNoData: assetPairs.length === 0 || Object.keys(tickers).length === 0,
    hasNoResults: false,
    onClearSettings: keepSettings,
    period: '24h',
    sortBy: 'volume',
  }
}
