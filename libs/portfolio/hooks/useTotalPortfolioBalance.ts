import { useSelector } from 'react-redux'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { getChartedBalance, type TotalPortfolioParams } from './totalPortfolioBalance'
import { useTotalPortfolioBalanceV1 } from './useTotalPortfolioBalanceV1'
import { useTotalPortfolioBalanceV2 } from './useTotalPortfolioBalanceV2'

/** The value of the portfolio and of its parts, reckoned by the exchange or on the device, as the flag says. */
export const useTotalPortfolioBalance = (params: TotalPortfolioParams) => {
  const isOnWebSocket = useSelector(portfolioOnWebSocketEnabledSelector)
  const reckonedHere = useTotalPortfolioBalanceV1(params)
  const reckonedByExchange = useTotalPortfolioBalanceV2({ ...params, isEnabled: isOnWebSocket })
  const totals = isOnWebSocket ? reckonedByExchange : reckonedHere
  return {
    ...totals,
    /** What its history covers whatever the user has chosen; absent while a part of that is missing. */
    totalSpotStakeBalance: getChartedBalance(totals, []),
    isTotalBalanceLoading: totals.totalBalance.isLoading,
  }
}
