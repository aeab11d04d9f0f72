import type { WithConversionFunctions } from '../balances/conversion'
import type { FuturesBalance } from './useFuturesBalance'

/** All in the user's currency. */
export interface TotalPortfolioBalance {
  totalBalance: number
  /** The total without parachain auctions, open positions, collectibles and the futures wallet. */
  totalSpotStakeBalance: number
  totalParachainBalance: number | null
  /** What the open margin positions have gained or lost. */
  totalPnlValue: number
  /** Absent until they are known. */
  futuresBalance?: number
  futuresPnl?: number
  isTotalBalanceLoading: boolean
}

export interface TotalPortfolioParams extends WithConversionFunctions {
  isLoading: boolean
}

export const describeFutures = (futures: FuturesBalance | null) => ({
  futuresBalance: futures?.value,
  futuresPnl: futures?.pnl,
})
export const addUpFutures = (futures: FuturesBalance | null) => (futures ? futures.value + futures.pnl : 0)
