import { useSelector } from 'react-redux'
import { portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import { earnAllocationsHaveLoadedSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { addUp } from '@veltra/framework/sum'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import {
  portfolioBalanceFuturesHasErrorSelector,
  spotValueHasErrorSelector,
} from '@veltra/portfolio/balances/errorStates'
import { totalAssetBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { useFuturesAssetBalance } from '@veltra/portfolio/hooks/useFuturesAssetBalance'
import { useAmountsUnderWay } from '@veltra/portfolio/hooks/useMoneyUnderWay'

/** How much the user has of an asset, in all wallets. */
export const useAssetSum = (assetId: string) => {
  const total = useParameterizedSelector(totalAssetBalanceSelector, { assetName: assetId })
  const inFutures = useFuturesAssetBalance(assetId)
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const areAllocationsKnown = useSelector(earnAllocationsHaveLoadedSelector)
  const underWay = useAmountsUnderWay()[assetId]
  const sum = addUp({
    spot: {
      value: total === undefined ? undefined : new NumberValue(total).add(underWay ?? 0).toNumber(),
      hasFailed: useSelector(spotValueHasErrorSelector),
    },
    // What is known of them is in the total.
    earn: {
      value: areAllocationsKnown ? 0 : undefined,
      hasFailed: useSelector(portfolioBalanceEarnHasErrorSelector),
    },
    futures: {
      value: mayHaveWallet ? (inFutures ?? undefined) : 0,
      hasFailed: useSelector(portfolioBalanceFuturesHasErrorSelector) && mayHaveWallet,
    },
  })
  return { sum, inFutures: inFutures || undefined, underWay }
}
