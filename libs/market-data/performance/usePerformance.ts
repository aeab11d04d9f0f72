import { useIsFocused } from '@react-navigation/native'
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { listViewableItemsService } from './listViewableItemsService'
import type { MarketPeriod } from './market'
import type { PerformanceRecord } from './PerformanceService'
import { performanceService } from './service'

interface PerformanceOptions extends MarketPeriod {
  /** Whether the row is kept up to date while its screen is focused. Otherwise it is while its list reports it as seen. */
  handlePolling: boolean
}

/** Keeps a row up to date while its list says that it is seen. */
const subscribeWhileSeen = (market: MarketPeriod, listener: (record: PerformanceRecord) => void) => {
  let release: (() => void) | undefined
  const leaveList = listViewableItemsService.subscribe(market, isVisible => {
    if (isVisible) release ??= performanceService.subscribe(market, listener)
    else release = void release?.()
  })
  return () => {
    leaveList()
    release?.()
  }
}

/** The small chart of a market's row, of the current period only. */
export const usePerformance = ({
  base,
  quote,
  futuresSymbol,
  period,
  handlePolling,
}: PerformanceOptions): Partial<PerformanceRecord> => {
  const market = useMemo(
    (): MarketPeriod => ({ base, quote, futuresSymbol, period }),
    [base, quote, futuresSymbol, period],
  )
  const read = () => performanceService.getSubscriptionData(market)
  const [latest, setLatest] = useState(() => ({ market, record: read() }))
  const isFocused = useIsFocused()

  // A list reports its rows after they are laid out.
  useLayoutEffect(() => {
    const keep = (record: PerformanceRecord) =>
      setLatest(last => (last.market === market && last.record === record ? last : { market, record }))
    if (!handlePolling) return subscribeWhileSeen(market, keep)
    return isFocused ? performanceService.subscribe(market, keep) : undefined
  }, [market, handlePolling, isFocused])

  // Without focus nothing is polled, but a new period has its chart when the user comes back.
  const shownPeriod = useRef(period)
  const fetchOnce = useEffectEvent(() => {
    if (isFocused) return
    void performanceService.forceFetchPair(market, record => setLatest({ market, record }))
  })
  useEffect(() => {
    if (shownPeriod.current !== period) fetchOnce()
    shownPeriod.current = period
  }, [period])

  return (latest.market === market ? latest.record : read()) ?? {}
}
