import { useState } from 'react'
import { useSelector } from 'react-redux'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling/useIsLoadingFirstTime'
import { isEarnAllocationsLoadingSelector } from '@veltra/earn/strategies'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import {
  shouldChartIncludeFuturesBalance,
  shouldChartIncludeFuturesPnL,
  shouldChartIncludeSpotMarginPnL,
  useSelectedAssetCategoriesAll,
} from '@veltra/portfolio/history/selectedCategories'
import type { TotalPortfolioBalance } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useBalancesData } from '@veltra/portfolio/hooks/useBalancesData'
import { useIsBalanceLoading } from '@veltra/portfolio/hooks/useIsBalanceLoading'
import { useIsFuturesBalancesLoading } from '@veltra/portfolio/hooks/useIsFuturesBalancesLoading'
import { useTotalPortfolioBalance } from '@veltra/portfolio/hooks/useTotalPortfolioBalance'

const getLastPoint = (totals: TotalPortfolioBalance, categories: readonly string[]) => {
  const { totalSpotStakeBalance, futuresBalance = 0, futuresPnl = 0, totalPnlValue } = totals
  const parts = [
    totalSpotStakeBalance,
    shouldChartIncludeFuturesBalance(categories) && futuresBalance,
    shouldChartIncludeFuturesPnL(categories) && futuresPnl,
    shouldChartIncludeSpotMarginPnL(categories) && totalPnlValue,
  ]
  return parts.reduce<number>((sum, part) => sum + (part || 0), 0)
}

/** Once true it stays so, even if the prices are lost for a while. */
const useHasOnceLoaded = (isLoaded: boolean) => {
  const [hasLoaded, setHasLoaded] = useState(isLoaded)
  if (isLoaded && !hasLoaded) setHasLoaded(true)
  return hasLoaded
}

/** What the portfolio is worth, and which of its figures are still to come. */
export const useFigures = (isNftLoading: boolean) => {
  const conversionFunctions = useBalancesConversionFunctions()
  const { isLoadingInitially } = useBalancesData()
  const isBalanceLoading = useIsBalanceLoading(isLoadingInitially)
  const totals = useTotalPortfolioBalance({ isLoading: isBalanceLoading, conversionFunctions })
  const { futuresBalance, futuresPnl, isTotalBalanceLoading } = totals
  const isFuturesLoading = useIsFuturesBalancesLoading(
    futuresBalance === undefined ? null : { value: futuresBalance, pnl: futuresPnl ?? 0 },
  )
  const areAllocationsLoading = useIsLoadingFirstTime(useSelector(isEarnAllocationsLoadingSelector), false)
  const isNftFirstLoad = useIsLoadingFirstTime(isNftLoading, false)
  const hasHadPrices = useHasOnceLoaded(conversionFunctions.loaded)
  const hasNoBalance = useSelector(hasNoBalancesSelector)

  const isWaiting = isNftFirstLoad || isFuturesLoading || !conversionFunctions.loaded
  return {
    ...totals,
    conversionFunctions,
    lastPointBalance: getLastPoint(totals, useSelectedAssetCategoriesAll()),
    hasNoBalance,
    isFuturesLoading,
    isHeaderLoading: isTotalBalanceLoading || isWaiting,
    isContentLoading: isBalanceLoading || areAllocationsLoading || isWaiting,
    isScreenLoading: isLoadingInitially || hasNoBalance === null || !hasHadPrices,
  }
}
