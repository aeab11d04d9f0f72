import { useParameterizedSelector } from '@veltra/framework/hooks'
import { usePositionPnl } from '@veltra/margin/usePositionPnl'
import { parachainBalanceSelector, totalBalanceSelector } from '../balances/totals'
import { useNftBalance } from '../nft/useNftBalance'
import {
  addUpFutures,
  describeFutures,
  type TotalPortfolioBalance,
  type TotalPortfolioParams,
} from './totalPortfolioBalance'
import { useFuturesBalance } from './useFuturesBalance'

/** Adds up the portfolio from the balances on the device. */
export const useTotalPortfolioBalanceV1 = (params: TotalPortfolioParams): TotalPortfolioBalance => {
  const { totalPnlValue } = usePositionPnl()
  const total = useParameterizedSelector(totalBalanceSelector, params)
  const totalParachainBalance = useParameterizedSelector(parachainBalanceSelector, params)
  const nftBalance = useNftBalance(params.conversionFunctions)
  const futures = useFuturesBalance(params.conversionFunctions)
  return {
    totalBalance: (total ?? 0) + totalPnlValue + nftBalance + addUpFutures(futures),
    totalSpotStakeBalance: (total ?? 0) - (totalParachainBalance ?? 0),
    totalParachainBalance,
    totalPnlValue,
    ...describeFutures(futures),
    isTotalBalanceLoading: total === null,
  }
}
