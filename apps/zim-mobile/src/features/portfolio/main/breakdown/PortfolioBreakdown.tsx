import { memo } from 'react'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { WithConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { spotBalanceSelector } from '@veltra/portfolio/balances/totals'
import {
  useSelectedAccountPnlSpot,
  useSelectedAssetCategoriesSpot,
} from '@veltra/portfolio/history/selectedCategories'
import { useBalancePerformanceIntervalChart } from '@veltra/portfolio/history/useBalancePerformanceIntervalChart'
import { useHistoryLoad } from '@veltra/portfolio/history/useHistoryLoad'
import type { TotalPortfolioBalance } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { usePortfolioSummaryContext } from '@veltra/portfolio/summary/PortfolioSummaryProvider'
import { PortfolioBreakdownView } from './PortfolioBreakdownView'
import type { Variation } from './SpotBreakdown'

interface PortfolioBreakdownProps extends WithConversionFunctions {
  totals: TotalPortfolioBalance
}

const useSpotVariation = (balance?: number): Variation => {
  const appQuote = useSelector(quoteSelector)
  const { loadData, chartData, percent24hChange, isOfOtherCurrency, isLoading, hasError } =
    useBalancePerformanceIntervalChart({
      appQuote,
      assetCategory: 'spot',
      selectedAssetCategory: useSelectedAssetCategoriesSpot(),
      // The page of the spot wallet charts them from the same series.
      selectedAccountPnlTypes: useSelectedAccountPnlSpot(),
      balance,
    })
  useHistoryLoad(loadData, appQuote)
  const value = balance === undefined || isOfOtherCurrency ? undefined : percent24hChange
  return { value, since: chartData?.at(-1)?.time, isLoading: value === undefined && isLoading && !hasError }
}

/** With the figures that the app adds up itself. */
export const PortfolioBreakdownV1 = memo(({ totals, conversionFunctions }: PortfolioBreakdownProps) => {
  const spotBalance = useParameterizedSelector(spotBalanceSelector, { conversionFunctions }) ?? undefined
  return (
    <PortfolioBreakdownView
      totals={totals}
      spotBalance={spotBalance}
      spotVariation={useSpotVariation(spotBalance)}
    />
  )
})

/** With the exchange's own figures. */
export const PortfolioBreakdownV2 = memo(({ totals }: PortfolioBreakdownProps) => {
  const spotBalance = usePortfolioSummaryContext().portfolioSummary?.spotCashValue
  return (
    <PortfolioBreakdownView
      totals={totals}
      spotBalance={spotBalance}
      spotVariation={useSpotVariation(spotBalance)}
    />
  )
})

/** The portfolio split by where it sits. */
export const PortfolioBreakdown = (props: PortfolioBreakdownProps) =>
  useSelector(portfolioOnWebSocketEnabledSelector) ? (
    <PortfolioBreakdownV2 {...props} />
  ) : (
    <PortfolioBreakdownV1 {...props} />
  )
