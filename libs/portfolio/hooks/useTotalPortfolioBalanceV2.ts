import { usePortfolioSummary } from '../summary/usePortfolioSummary'
import {
  addUpFutures,
  describeFutures,
  type TotalPortfolioBalance,
  type TotalPortfolioParams,
} from './totalPortfolioBalance'
import { useFuturesBalance } from './useFuturesBalance'

interface Params extends Pick<TotalPortfolioParams, 'conversionFunctions'> {
  isEnabled?: boolean
}

/** Takes the exchange's own figures, which know all but the futures wallet. */
export const useTotalPortfolioBalanceV2 = ({
  conversionFunctions,
  isEnabled,
}: Params): TotalPortfolioBalance => {
  const { portfolioSummary, isLoading } = usePortfolioSummary({ isEnabled })
  const futures = useFuturesBalance(conversionFunctions)
  return {
    totalBalance: (portfolioSummary?.portfolioValue ?? 0) + addUpFutures(futures),
    totalSpotStakeBalance: portfolioSummary?.spotCashValue ?? 0,
    totalParachainBalance: portfolioSummary?.parachainValue ?? 0,
    totalPnlValue: 0,
    ...describeFutures(futures),
    isTotalBalanceLoading: isLoading,
  }
}
