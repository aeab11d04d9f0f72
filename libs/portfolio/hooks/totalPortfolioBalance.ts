import { addUp, type Figure, type Sum } from '@veltra/framework/sum'
import type { TotalParams } from '../balances/totals'
import {
  shouldChartIncludeFuturesBalance,
  shouldChartIncludeFuturesPnL,
  shouldChartIncludeSpotMarginPnL,
} from '../history/selectedCategories'

/** What the portfolio is made of; each part has a load of its own. */
export type PortfolioSource = 'spot' | 'margin' | 'futures' | 'earn' | 'nft'

/** All in the user's currency. */
export interface TotalPortfolioBalance {
  /** What is bound in parachain auctions is in the spot part, and what futures have gained in theirs. */
  parts: Readonly<Record<PortfolioSource, Figure>>
  totalBalance: Sum<PortfolioSource>
  totalParachainBalance: number
  /** What is in spot or earns, without parachains; 0 until it is known. */
  totalSpotStakeBalance: number
  isTotalBalanceLoading: boolean
  /** What the open margin positions have gained or lost. This and the rest are absent until they are known. */
  totalPnlValue?: number
  futuresBalance?: number
  futuresPnl?: number
}

export type TotalPortfolioParams = TotalParams

/** So much of the total as its history covers too; absent while a part of that is missing. */
export const getChartedBalance = (
  { parts, totalParachainBalance, futuresBalance, futuresPnl }: TotalPortfolioBalance,
  categories: readonly string[],
) => {
  const { spot, margin, futures, earn } = parts
  const { value, lacks, isLoading } = addUp({
    spot,
    earn,
    ...(shouldChartIncludeSpotMarginPnL(categories) && { margin }),
    ...(shouldChartIncludeFuturesBalance(categories) && { cash: { ...futures, value: futuresBalance } }),
    ...(shouldChartIncludeFuturesPnL(categories) && { pnl: { ...futures, value: futuresPnl } }),
  })
  return isLoading || lacks.length > 0 ? undefined : value - totalParachainBalance
}
