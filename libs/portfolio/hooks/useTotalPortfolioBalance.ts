import { useSelector } from 'react-redux'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { TotalPortfolioBalance, TotalPortfolioParams } from './totalPortfolioBalance'
import { useFollowWalletTransfers } from './useFollowWalletTransfers'
import { useTotalPortfolioBalanceV1 } from './useTotalPortfolioBalanceV1'
import { useTotalPortfolioBalanceV2 } from './useTotalPortfolioBalanceV2'

/** The value of the portfolio and of its parts, reckoned by the exchange or on the device, as the flag says. */
export const useTotalPortfolioBalance = (params: TotalPortfolioParams): TotalPortfolioBalance => {
  useFollowWalletTransfers()
  const isOnWebSocket = useSelector(portfolioOnWebSocketEnabledSelector)
  const reckonedHere = useTotalPortfolioBalanceV1(params)
  const reckonedByExchange = useTotalPortfolioBalanceV2({ ...params, isEnabled: isOnWebSocket })
  return isOnWebSocket ? reckonedByExchange : reckonedHere
}
