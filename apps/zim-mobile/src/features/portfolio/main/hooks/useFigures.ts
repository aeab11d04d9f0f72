import { useState } from 'react'
import { useSelector } from 'react-redux'
import { spotValueHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { useSelectedAssetCategoriesAll } from '@veltra/portfolio/history/selectedCategories'
import { getChartedBalance } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useTotalPortfolioBalance } from '@veltra/portfolio/hooks/useTotalPortfolioBalance'

/** Once true it stays so, even if the prices are lost for a while. */
const useHasOnceLoaded = (isLoaded: boolean) => {
  const [hasLoaded, setHasLoaded] = useState(isLoaded)
  if (isLoaded && !hasLoaded) setHasLoaded(true)
  return hasLoaded
}

/** What the portfolio is worth, and which of its figures are still to come. */
export const useFigures = () => {
  const conversionFunctions = useBalancesConversionFunctions()
  const totals = useTotalPortfolioBalance({ conversionFunctions })
  return {
    totals,
    conversionFunctions,
    /** With which the chart ends. */
    chartedBalance: getChartedBalance(totals, useSelectedAssetCategoriesAll()),
    hasNoBalance: useSelector(hasNoBalancesSelector),
    isScreenLoading: !useHasOnceLoaded(useSelector(spotValueHasErrorSelector) || conversionFunctions.loaded),
  }
}
