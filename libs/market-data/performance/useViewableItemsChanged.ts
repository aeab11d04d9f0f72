import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import type { MarketRow } from '../assetsList/filterMarkets'
import type { TimePeriod } from '../markets/timePeriods'
import { TradeType } from '../tickers/Ticker'
import { listViewableItemsService } from './listViewableItemsService'
import type { MarketPeriod } from './market'

type Market = Omit<MarketPeriod, 'period'>

/** What a list tells of its rows. A row is its market's id, or a record with that. */
interface VisibilityChange {
  viewableItems: readonly { item: unknown }[]
}

const idOf = (item: unknown) =>
  typeof item === 'string' ? item : (item as Partial<MarketRow> | null)?.assetPairId

const toMarket = ({ assetPairId, base, quote, tradeType }: MarketRow): Market | undefined => {
  if (tradeType === TradeType.Futures) return { futuresSymbol: assetPairId }
  return base && quote ? { base, quote } : undefined
}

/**
 * Gives a list the handler that tells its rows which of them are seen. Nothing counts as seen while the screen is not
 * focused.
 */
export const useViewableItemsChanged = (
  rowsById: Readonly<Record<string, MarketRow>>,
  period: TimePeriod,
  /** While the rows are being replaced. */
  isChangingData: boolean,
) => {
  const isFocused = useIsFocused()
  const seen = useRef<ReadonlyMap<string, Market>>(new Map())
  const current = useRef({ rowsById, period, isFocused })
  useLayoutEffect(() => {
    current.current = { rowsById, period, isFocused }
  })

  useEffect(() => {
    if (!isFocused) return
    const report = (isVisible: boolean) =>
      seen.current.forEach(market => listViewableItemsService.emit({ ...market, period }, isVisible))
    report(true)
    return () => report(false)
  }, [isFocused, period, isChangingData])

  // Lists don't take another handler later on.
  const handleViewableItemsChanged = useCallback(({ viewableItems }: VisibilityChange) => {
    const { rowsById: rows, period: now, isFocused: isReported } = current.current
    const before = seen.current
    const after = new Map<string, Market>()
    for (const { item } of viewableItems) {
      const row = rows[idOf(item) ?? '']
      const market = row && toMarket(row)
      if (market) after.set(row.assetPairId, market)
    }
    seen.current = after
    if (!isReported) return
    before.forEach((market, id) => {
      if (!after.has(id)) listViewableItemsService.emit({ ...market, period: now }, false)
    })
    after.forEach((market, id) => {
      if (!before.has(id)) listViewableItemsService.emit({ ...market, period: now }, true)
    })
  }, [])

  return { handleViewableItemsChanged }
}
