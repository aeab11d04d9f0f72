import { isEqual } from 'es-toolkit/predicate'
import { useEffect, useMemo, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useDecimalSeparator } from '@veltra/app-shared/formatting'
import { PerformanceLabel, useStopPerformanceTracking } from '@veltra/app-shared/performance/labelledTimings'
import { useTheme } from '@veltra/design/theme'
import { buildConfig } from '@veltra/framework/buildConfig'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { chartTypeSelector } from '@veltra/market-data/assetPairDetails/fields'
import { selectedTimeFrameSelector } from '@veltra/market-data/assetPairDetails/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import type { OwnPageHandle } from '@veltra/platform/ownPage'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useOpenOrdersChart, useTACharts } from './hooks'
import type { PageSurroundings } from './page/PageRecord'
import { createPageRecord } from './pageRecord'
import { useMarket } from './useMarket'

/** The page's record, and what it is made of. */
const useRecord = () => {
  const theme = useTheme()
  const decimalSeparator = useDecimalSeparator()
  const { base, quote, instrument: symbol, assetPairId } = useMarket()
  const pair = useParameterizedSelector(assetPairFromAssetPairId, { assetPairId })
  const chartType = useSelector(chartTypeSelector)
  const { interval } = useParameterizedSelector(selectedTimeFrameSelector, {
    base,
    quote,
    instrument: symbol,
  }).options
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol })

  const record = useMemo(
    () =>
      createPageRecord({
        pair,
        instrument: symbol ? { ...future, symbol } : undefined,
        interval,
        chartType,
        decimalSeparator,
        theme,
      }),
    [pair, symbol, future, interval, chartType, decimalSeparator, theme],
  )
  return { record, pair, market: record.resolvedSymbol, interval, chartType }
}

const useSurroundings = (isAlone: boolean): PageSurroundings => {
  const { t, i18n } = useTranslation()
  return {
    feeds: {
      spot: buildConfig.VELTRA_WEBSOCKETS_V2_FRONTEND_URL,
      futures: buildConfig.VELTRA_FUTURES_WEBSOCKETS_URL,
    },
    texts: { failed: t('MarketDetails.chartView.failed'), retry: t('MarketDetails.chartView.retry') },
    language: i18n.language,
    isAlone,
  }
}

/** Runs when a value has changed, but not at first. */
const useChange = <Value>(value: Value, onChange: (value: Value, before: Value) => void) => {
  const last = useRef(value)
  const report = useEffectEvent(onChange)
  useEffect(() => {
    const before = last.current
    last.current = value
    if (!isEqual(before, value)) report(value, before)
  }, [value])
}

/** Tells the chart page what changes in the app, and answers what it posts. `isMounted` says whether it is there. */
export const useChartPage = (isMounted: boolean, isAlone: boolean) => {
  const page = useRef<OwnPageHandle>(null)
  const { base, quote, instrument } = useMarket()
  const { record, pair, market, interval, chartType } = useRecord()
  const surroundings = useSurroundings(isAlone)
  const [hasLoaded, setLoaded] = useState(false)
  const isLoaded = hasLoaded && isMounted && market !== undefined

  useChange(isMounted, () => setLoaded(false))
  // Each theme has a page of its own.
  useChange(useTheme(), () => setLoaded(false))
  useChange(chartType, type => page.current?.call({ name: 'changeChartType', args: [type] }))
  useChange(interval, minutes => page.current?.call({ name: 'changeResolution', args: [String(minutes)] }))

  const stopTracking = useStopPerformanceTracking(PerformanceLabel.MarketDetails)
  useEffect(() => {
    if (isLoaded && pair) void stopTracking()
  }, [isLoaded, pair, stopTracking])

  useChange(market, (_market, before) => {
    if (!before) return
    setLoaded(false)
    page.current?.call({ globals: { veltraData: record }, name: 'reloadChart' })
  })

  const options = { isLoaded, webViewRef: page }
  const { reload } = useOpenOrdersChart({ base, quote, instrument, ...options })
  const pushStudies = useTACharts(options)

  const answers: Readonly<Record<string, () => void>> = {
    reload: () => page.current?.call({ globals: { veltraData: record }, name: 'initialize' }),
    chartLoaded() {
      setLoaded(true)
      reload()
      pushStudies()
    },
  }

  return {
    page,
    hasMarket: market !== undefined,
    isLoaded,
    globals: { veltraData: record, veltraPage: surroundings },
    onMessage: (message: string) => answers[message]?.(),
  }
}
