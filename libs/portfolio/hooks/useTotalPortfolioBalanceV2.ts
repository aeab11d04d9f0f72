import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import { addUp } from '@veltra/framework/sum'
import { haveBalancesFailedSelector } from '../balances/errorStates'
import { sentTransfersSelector } from '../ledger/lastActivities'
import { usePortfolioSummary } from '../summary/usePortfolioSummary'
import type { TotalPortfolioBalance, TotalPortfolioParams } from './totalPortfolioBalance'
import { useFuturesFigure } from './useFuturesFigure'
import { getWorth, useSentUnderWay } from './useMoneyUnderWay'

interface Params extends TotalPortfolioParams {
  isEnabled?: boolean
}

/** Takes the exchange's own figures, which know all but the futures wallet. */
export const useTotalPortfolioBalanceV2 = ({
  conversionFunctions,
  isEnabled,
}: Params): TotalPortfolioBalance => {
  const { portfolioSummary: summary, isLoading } = usePortfolioSummary({ isEnabled })
  const { figure: futures, ...wallet } = useFuturesFigure(conversionFunctions)
  const underWay = getWorth(useSentUnderWay(), conversionFunctions)
  // The summary still holds it, even if it has arrived.
  const sentSince = useSelector(sentTransfersSelector).filter(
    ({ time }) => !!time && !!summary && time.getTime() > summary.time,
  )
  const hasFeedError = useSelector(haveBalancesFailedSelector)
  const hasFailed = hasFeedError || (!summary && !isLoading)
  const { marginUpnl, stakedValue, nftValue } = summary ?? {}
  const parts = {
    // Whatever the exchange counts beside the other parts.
    spot: {
      value: summary
        ? new NumberValue(summary.portfolioValue)
            .subtract(summary.marginUpnl)
            .subtract(summary.stakedValue)
            .subtract(summary.nftValue)
            .add(underWay)
            .subtract(getWorth(sentSince, conversionFunctions))
            .toNumber()
        : undefined,
      hasFailed,
    },
    margin: { value: marginUpnl, hasFailed },
    futures,
    earn: { value: stakedValue, hasFailed },
    nft: { value: nftValue, hasFailed },
  }
  return {
    parts,
    totalBalance: addUp(parts),
    totalParachainBalance: summary?.parachainValue ?? 0,
    totalSpotStakeBalance: summary?.spotCashValue ?? 0,
    isTotalBalanceLoading: isLoading,
    totalPnlValue: marginUpnl,
    ...wallet,
  }
}
