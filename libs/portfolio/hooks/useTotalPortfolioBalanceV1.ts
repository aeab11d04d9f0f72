import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { addUp } from '@veltra/framework/sum'
import { usePositionPnl } from '@veltra/margin/usePositionPnl'
import {
  earnValueHasErrorSelector,
  havePricesFailedSelector,
  havePositionsFailedSelector,
  haveNftsFailedSelector,
  spotValueHasErrorSelector,
} from '../balances/errorStates'
import {
  allocatedValueSelector,
  parachainBalanceSelector,
  spotBalanceSelector,
  totalBalanceSelector,
} from '../balances/totals'
import { useNftBalance } from '../nft/useNftBalance'
import type { TotalPortfolioBalance, TotalPortfolioParams } from './totalPortfolioBalance'
import { useFuturesFigure } from './useFuturesFigure'
import { getWorth, useLeftUnderWay } from './useMoneyUnderWay'

/** Adds up the portfolio from the balances on the device. */
export const useTotalPortfolioBalanceV1 = (params: TotalPortfolioParams): TotalPortfolioBalance => {
  const { totalPnlValue } = usePositionPnl()
  const spot = useParameterizedSelector(spotBalanceSelector, params)
  const totalParachainBalance = useParameterizedSelector(parachainBalanceSelector, params) ?? 0
  const total = useParameterizedSelector(totalBalanceSelector, params)
  const underWay = getWorth(useLeftUnderWay(), params.conversionFunctions)
  const { figure: futures, ...wallet } = useFuturesFigure(params.conversionFunctions)
  const havePricesFailed = useSelector(havePricesFailedSelector)
  const hasMarginFailed = useSelector(havePositionsFailedSelector)
  const hasNftFailed = useSelector(haveNftsFailedSelector)
  const parts = {
    spot: {
      value: spot === null ? undefined : spot + totalParachainBalance + underWay,
      hasFailed: useSelector(spotValueHasErrorSelector),
    },
    margin: {
      value: totalPnlValue,
      // Who has no open position has gained nothing, whatever the prices.
      hasFailed: hasMarginFailed || (havePricesFailed && totalPnlValue === undefined),
    },
    futures,
    earn: {
      value: useParameterizedSelector(allocatedValueSelector, params) ?? undefined,
      hasFailed: useSelector(earnValueHasErrorSelector),
    },
    nft: {
      value: useNftBalance(params.conversionFunctions),
      hasFailed: hasNftFailed || havePricesFailed,
    },
  }
  return {
    parts,
    totalBalance: addUp(parts),
    totalParachainBalance,
    totalSpotStakeBalance: total === null ? 0 : total - totalParachainBalance,
    isTotalBalanceLoading: total === null,
    totalPnlValue,
    ...wallet,
  }
}
