import { useRoute } from '@react-navigation/native'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import {
  enablePortfolioChartsSelector,
  portfolioPnlChartEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling/useIsLoadingFirstTime'
import { useConstCallback } from '@veltra/design/hooks'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { portfolioBalanceHasAnyErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { useSelectedAssetCategoriesEarn } from '@veltra/portfolio/history/selectedCategories'
import { usePortfolioChartNew } from '@veltra/portfolio/history/useBalancePerformanceIntervalChart'
import { useCurrentBalanceForChart } from '@veltra/portfolio/hooks/useCurrentBalanceForChart'
import { PortfolioHistoricalAndPnlCharts } from './PortfolioHistoricalAndPnlCharts'
import { PortfolioHistoricalChart } from './PortfolioHistoricalChart'
import { useChartType } from './useChartType'
import { useHasBalanceNotInHistoricalChart } from './useHasBalanceNotInHistoricalChart'
import { useTimeFrameReset, type ChartSubject } from './useTimeFrame'

interface PortfolioPagesListHeaderWithChartsProps extends ChartSubject {
  isLoading?: boolean
  /** The page tells what the user owns beside what the chart covers. */
  canHaveChartDisclaimer?: boolean
  /** Absent while the page has no figure yet; null where there never will be one. */
  balance?: number | null
  /** The value of now, with which the chart ends. */
  lastPointBalance: number | null
  /** What the chart covers. */
  selectedAssetCategory?: readonly string[]
  selectedAccountPnlTypes?: readonly string[]
  /** The page has no chart of profits and losses. */
  showOnlyBalancesChart?: boolean
}

/** Staked although its code doesn't say so. */
const STAKED_ETHER = 'ETH2'

const Charts = ({
  isLoading = false,
  asset,
  assetCategory,
  canHaveChartDisclaimer = false,
  balance,
  lastPointBalance,
  selectedAssetCategory,
  selectedAccountPnlTypes,
  showOnlyBalancesChart = false,
}: PortfolioPagesListHeaderWithChartsProps) => {
  const { name } = useRoute()
  const earnCategories = useSelectedAssetCategoriesEarn()
  const hasUncharted = useHasBalanceNotInHistoricalChart(selectedAssetCategory)
  const hasPnlChart = useSelector(portfolioPnlChartEnabledSelector) && !showOnlyBalancesChart
  const quote = useSelector(quoteSelector)
  const chartAsset = asset ?? quote
  const { formatter } = useGetFormattedValueAndCommonName({ assetId: chartAsset })
  const valueOfNow = useCurrentBalanceForChart({
    asset,
    currentBalance: lastPointBalance,
    appQuote: chartAsset,
    isLoading,
  })
  const isInDoubt = useSelector(portfolioBalanceHasAnyErrorSelector)
  const covered =
    asset === STAKED_ETHER
      ? { assetCategory: 'staking', selectedAssetCategory: earnCategories }
      : { assetCategory, selectedAssetCategory }
  const chart = usePortfolioChartNew({
    ...covered,
    asset,
    selectedAccountPnlTypes,
    balanceFormatter: formatter,
    // No chart ends with a value that is marked as wrong.
    balance: isInDoubt ? undefined : (valueOfNow ?? undefined),
  })
  const { chartData } = chart
  const isFirstLoad = useIsLoadingFirstTime(chart.isLoading, !chartData?.length)
  const chartType = useChartType(hasPnlChart)
  useTimeFrameReset({ asset, assetCategory })

  const props = {
    asset,
    assetCategory,
    selectedAssetCategory,
    chartData,
    hasChartDisclaimer: canHaveChartDisclaimer && hasUncharted,
    hasError: !!chart.hasError,
    high: chart.high,
    low: chart.low,
    intervalKey: chart.intervalKey,
    isLoading: isLoading || balance === undefined || isFirstLoad || chart.isOfOtherCurrency,
    loadData: chart.loadData,
    onStartScrubCallback: useConstCallback(() => trackEvent(`${name} chart scrubbing`, { asset })),
  }
  return hasPnlChart ? (
    <PortfolioHistoricalAndPnlCharts {...props} {...chartType} pnlChartData={chart.pnlChartData} />
  ) : (
    <PortfolioHistoricalChart {...props} />
  )
}

/** The charts at the top of a page of the portfolio. */
export const PortfolioPagesListHeaderWithCharts = (props: PortfolioPagesListHeaderWithChartsProps) =>
  useSelector(enablePortfolioChartsSelector) ? <Charts {...props} /> : null
