import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { isNearZero } from '@veltra/app-shared/formatting/isNearZero'
import { useExchangeDay } from '@veltra/app-shared/formatting/today'
import { watchForeground } from '@veltra/common-components/polling/watchForeground'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadHistoricalBalances } from '@veltra/portfolio/history/actions'
import {
  useSelectedAccountPnlAll,
  useSelectedAssetCategoriesAll,
} from '@veltra/portfolio/history/selectedCategories'
import {
  historicalBalancesErrorSelector,
  historicalBalancesQuoteSelector,
  lastHistoricalItemSelector,
  loadingHistoricalBalancesSelector,
  portfolioChartSelectedIntervalSelector,
} from '@veltra/portfolio/history/selectors'
import { getChartedBalance } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { useTotalPortfolioBalance } from '@veltra/portfolio/hooks/useTotalPortfolioBalance'
import { useFetchNftBalance } from '@veltra/portfolio/nft/useFetchNftBalance'
import { useNftOpenOffers } from '@veltra/portfolio/nft/useNftOpenOffers'

const ALL = { assetCategory: 'all' }

/** In percent; absent where there is nothing to compare with. */
export const getChange = (now?: number, before?: number | null) => {
  if (now === undefined || !before) return undefined
  const change = ((now - before) / before) * 100
  return isNearZero(change) ? 0 : change
}

/** What the portfolio was worth when its history last spoke, in this currency. */
const useValueBefore = (appQuote: string) => {
  const last = useSelector(lastHistoricalItemSelector)
  const quote = useSelector(historicalBalancesQuoteSelector)
  return quote === appQuote ? last?.value : undefined
}

/** What the user's portfolio is worth, and how that has changed since its history last spoke. */
export const usePortfolioValue = (appQuote: string) => {
  const { dispatch, getState } = useStore<RootState>()
  const selectedAssetCategory = useSelectedAssetCategoriesAll()
  const selectedAccountPnlTypes = useSelectedAccountPnlAll()
  const loadHistory = useEffectEvent(() => {
    // The page of the portfolio shows the same series, and its profits and losses.
    const intervalKey = portfolioChartSelectedIntervalSelector(getState(), ALL)
    const selection = { selectedAssetCategory, selectedAccountPnlTypes }
    dispatch(loadHistoricalBalances({ ...ALL, ...selection, intervalKey, quote: appQuote }))
  })
  // The screen stays for as long as the app runs, and the history grows by a point a day.
  const day = useExchangeDay()
  useEffect(() => loadHistory(), [appQuote, day, selectedAssetCategory])
  useEffect(() => watchForeground({ onReturn: loadHistory }), [])
  useFetchNftBalance()
  // They hold money that no order, withdrawal or stake can use, whichever screen comes next.
  useNftOpenOffers()

  const conversionFunctions = useBalancesConversionFunctions({ useOwnedAssets: true })
  const totals = useTotalPortfolioBalance({ conversionFunctions })
  const before = useValueBefore(appQuote)
  const isHistoryLoading = useParameterizedSelector(loadingHistoricalBalancesSelector, ALL)
  const hasHistoryFailed = !!useParameterizedSelector(historicalBalancesErrorSelector, ALL)
  return {
    totalBalance: totals.totalBalance,
    isChangeLoading: before === undefined && isHistoryLoading && !hasHistoryFailed,
    // The history covers less than the total does.
    change: getChange(getChartedBalance(totals, selectedAssetCategory), before),
  }
}
