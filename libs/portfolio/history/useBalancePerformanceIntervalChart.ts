import { useCallback, useMemo } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { createStructuredSelector } from 'reselect'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { ParameterizedSelector, RootState } from '@veltra/framework/state'
import { loadHistoricalBalances, type ChartContext, type HistoryRequest } from './actions'
import { getHighLow, getPercentChange } from './performance'
import * as selectors from './selectors'
import type { ChartPoint } from './series'
import { useHistoryLoad } from './useHistoryLoad'

const unlessOfOtherRange =
  <Points>(selector: ParameterizedSelector<ChartContext, Points>) =>
  (state: RootState, context: ChartContext) =>
    selectors.isChartOfOtherRangeSelector(state, context) ? undefined : selector(state, context)

const chartSelector = createCachedSelector(
  ({ assetName, assetCategory }: ChartContext) => `${assetName}-${assetCategory}`,
  context => {
    const inContext =
      <Result>(selector: (state: RootState, context: ChartContext) => Result) =>
      (state: RootState) =>
        selector(state, context)
    return createStructuredSelector({
      points: inContext(unlessOfOtherRange(selectors.trimmedChartDataSelector)),
      pnlChartData: inContext(unlessOfOtherRange(selectors.trimmedPnlChartDataSelector)),
      intervalKey: inContext(selectors.portfolioChartSelectedIntervalSelector),
      chartQuote: inContext(selectors.historicalBalanceChartQuoteSelector),
      hasError: inContext(selectors.historicalBalancesErrorSelector),
      isLoadingHistory: inContext(selectors.loadingHistoricalBalancesSelector),
    })
  },
)

const appendNow = (points: readonly ChartPoint[], value: number) => [
  ...points,
  { time: getExchangeTime() / 1000, value },
]

export interface PortfolioChartOptions {
  /** Absent for the chart of a whole category. */
  asset?: string
  assetCategory?: string
  /** The value of now, in the currency of the chart. */
  balance?: number
  balanceFormatter?: { format: (value: number) => string }
  selectedAssetCategory?: readonly string[]
  selectedAccountPnlTypes?: readonly string[]
  shouldCalculateHighLow?: boolean
  isLoading?: boolean
}

export interface BalanceChartOptions extends PortfolioChartOptions {
  /** The currency that the screen shows. */
  appQuote: string
  /** Ends the series with the value of now. */
  shouldAppendBalance?: boolean
}

/** The past of a balance as a chart shows it, and what came of it. */
export const useBalancePerformanceIntervalChart = ({
  asset,
  assetCategory,
  appQuote,
  balance,
  balanceFormatter,
  selectedAssetCategory,
  selectedAccountPnlTypes,
  shouldAppendBalance = false,
  shouldCalculateHighLow = false,
  isLoading = false,
}: BalanceChartOptions) => {
  const dispatch = useDispatch()
  const { points, pnlChartData, intervalKey, chartQuote, hasError, isLoadingHistory } =
    useParameterizedSelector(chartSelector, { assetName: asset, assetCategory })

  const chartData = useMemo(
    () => (points && shouldAppendBalance && balance !== undefined ? appendNow(points, balance) : points),
    [points, shouldAppendBalance, balance],
  )
  const isOfOtherCurrency = !!appQuote && !!chartQuote && appQuote !== chartQuote
  const prefix = isOfOtherCurrency ? `${chartQuote} ` : ''
  const marks = useMemo(
    () => (shouldCalculateHighLow && chartData ? getHighLow(chartData, prefix, balanceFormatter) : undefined),
    [shouldCalculateHighLow, chartData, prefix, balanceFormatter],
  )

  // As a text, since callers may make the lists anew with each render.
  const request = JSON.stringify({
    asset,
    assetCategory,
    intervalKey,
    quote: appQuote,
    selectedAssetCategory,
    selectedAccountPnlTypes,
  })
  const loadData = useCallback(() => {
    dispatch(loadHistoricalBalances(JSON.parse(request) as HistoryRequest))
  }, [dispatch, request])

  const current = balance ?? points?.at(-1)?.value
  const previous = points?.at(balance === undefined && points.length > 1 ? -2 : -1)
  return {
    chartData,
    pnlChartData,
    /** Its figures can't stand beside those of the screen. */
    isOfOtherCurrency,
    isLoading: isLoading || isLoadingHistory,
    isLoadingHistory,
    hasError,
    loadData,
    high: marks?.high,
    low: marks?.low,
    percentChange: getPercentChange(current, points?.[0]?.value),
    percent24hChange: getPercentChange(current, previous?.value),
    intervalKey,
  }
}

/** The same for the pages of the portfolio: the series ends with the value of now, and loads by itself. */
export const usePortfolioChartNew = ({
  shouldCalculateHighLow = true,
  ...options
}: PortfolioChartOptions) => {
  const appQuote = useSelector(quoteSelector)
  const chart = useBalancePerformanceIntervalChart({
    ...options,
    appQuote,
    shouldAppendBalance: true,
    shouldCalculateHighLow,
  })
  useHistoryLoad(chart.loadData, chart.loadData)
  return chart
}
