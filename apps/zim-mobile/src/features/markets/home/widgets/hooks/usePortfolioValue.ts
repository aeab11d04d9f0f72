import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { isNearZero } from '@veltra/app-shared/formatting/isNearZero'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling/useIsLoadingFirstTime'
import { isEarnAllocationsLoadingSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import {
  errorForBundledPositionsSelector,
  isLoadingFistTimeOpenBundledPositionsSelector,
} from '@veltra/margin/positions/selectors'
import { portfolioBalanceHasAnyErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { loadHistoricalBalances } from '@veltra/portfolio/history/actions'
import { useSelectedAssetCategoriesAll } from '@veltra/portfolio/history/selectedCategories'
import {
  lastHistoricalItemSelector,
  loadingHistoricalBalancesSelector,
} from '@veltra/portfolio/history/selectors'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useIsBalanceLoading } from '@veltra/portfolio/hooks/useIsBalanceLoading'
import { useIsFuturesBalancesLoading } from '@veltra/portfolio/hooks/useIsFuturesBalancesLoading'
import { useTotalPortfolioBalance } from '@veltra/portfolio/hooks/useTotalPortfolioBalance'
import { useFetchNftBalance } from '@veltra/portfolio/nft/useFetchNftBalance'

const arePositionsOnTheirWay = (state: RootState) =>
  isLoadingFistTimeOpenBundledPositionsSelector(state) && !errorForBundledPositionsSelector(state)

/** In percent; absent where there is nothing to compare with. */
export const getChange = (now: number, before?: number | null) => {
  if (!before) return undefined
  const change = ((now - before) / before) * 100
  return isNearZero(change) ? 0 : change
}

/** What the user's portfolio is worth, and how that has changed since its history last spoke. */
export const usePortfolioValue = (appQuote: string) => {
  const dispatch = useDispatch()
  const selectedAssetCategory = useSelectedAssetCategoriesAll()
  useEffect(() => {
    dispatch(
      loadHistoricalBalances({
        assetCategory: 'all',
        selectedAssetCategory,
        intervalKey: '1M',
        quote: appQuote,
      }),
    )
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, appQuote])

  const areBalancesLoading = useIsBalanceLoading(false)
  const conversionFunctions = useBalancesConversionFunctions()
  const {
    totalBalance,
    futuresBalance,
    futuresPnl = 0,
  } = useTotalPortfolioBalance({
    isLoading: areBalancesLoading,
    conversionFunctions,
  })
  const isLoadingPositions = useSelector(arePositionsOnTheirWay)
  const isNftLoading = useFetchNftBalance().isLoading
  const isFuturesLoading = useIsFuturesBalancesLoading(
    futuresBalance === undefined ? null : { value: futuresBalance, pnl: futuresPnl },
  )
  const isEarnLoading = useSelector(isEarnAllocationsLoadingSelector)
  const isValueLoadingFirstTime = useIsLoadingFirstTime(
    areBalancesLoading || isLoadingPositions || isNftLoading || isFuturesLoading || isEarnLoading,
    false,
  )
  const isChangeLoading = useIsLoadingFirstTime(useSelector(loadingHistoricalBalancesSelector), false)
  const before = useSelector(lastHistoricalItemSelector)?.value

  return {
    totalBalance,
    hasError: useSelector(portfolioBalanceHasAnyErrorSelector),
    isValueLoading: isValueLoadingFirstTime || !conversionFunctions.loaded,
    isChangeLoading,
    change: areBalancesLoading || isChangeLoading ? undefined : getChange(totalBalance, before),
  }
}
