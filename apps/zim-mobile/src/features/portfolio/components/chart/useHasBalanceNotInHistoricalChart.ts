import { useSelector } from 'react-redux'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import type { RootState } from '@veltra/framework/state'
import { hasSpotOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import {
  cryptoBalancesWithHistorySelector,
  userHasNftBalancesSelector,
  userNftOffersSelector,
} from '@veltra/portfolio/balances/selectors'
import { sumParachainBalances } from '@veltra/portfolio/balances/sums'
import { shouldChartIncludeSpotMarginPnL } from '@veltra/portfolio/history/selectedCategories'

/** Only whether there are any counts. */
const countAlike = { toAppCurrency: () => 1 }

const hasUnchartedBalancesSelector = (state: RootState) =>
  userHasNftBalancesSelector(state) ||
  Object.values(userNftOffersSelector(state)).some(amount => amount > 0) ||
  (sumParachainBalances(cryptoBalancesWithHistorySelector(state), DEFAULT_QUOTE_CURRENCY, countAlike) ?? 0) >
    0

/** Whether the user owns something that the chart doesn't cover. */
export const useHasBalanceNotInHistoricalChart = (categories?: readonly string[]) => {
  const hasPositions = useSelector(hasSpotOpenBundledPositionsSelector)
  const hasOthers = useSelector(hasUnchartedBalancesSelector)
  return (hasPositions && !shouldChartIncludeSpotMarginPnL(categories)) || hasOthers
}
