import { useSelector } from 'react-redux'
import { map, take } from 'rxjs'
import { earnAllocatedBalanceSelector, portfolioBalanceEarnHasErrorSelector } from '@veltra/earn/selectors'
import { useFocusObservable, useParameterizedSelector } from '@veltra/framework/hooks'
import { addUp } from '@veltra/framework/sum'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import {
  portfolioBalanceFuturesHasErrorSelector,
  spotValueHasErrorSelector,
} from '@veltra/portfolio/balances/errorStates'
import { totalAssetBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { useFuturesAssetBalance } from '@veltra/portfolio/hooks/useFuturesAssetBalance'

/** The futures wallet names only what it holds. */
const useIsFuturesWalletKnown = () => {
  const [isKnown = false] = useFocusObservable(() =>
    futuresBalancesService.balancesSocket.pipe(
      take(1),
      map(() => true),
    ),
  )
  return isKnown
}

/** How much the user has of an asset, in all wallets. */
export const useAssetSum = (assetId: string) => {
  const total = useParameterizedSelector(totalAssetBalanceSelector, { assetName: assetId })
  const inFutures = useFuturesAssetBalance(assetId)
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const isWalletEmpty = useIsFuturesWalletKnown() || !mayHaveWallet
  const areAllocationsKnown = useSelector(earnAllocatedBalanceSelector) !== null
  const sum = addUp({
    spot: { value: total, hasFailed: useSelector(spotValueHasErrorSelector) },
    // What is known of them is in the total.
    earn: {
      value: areAllocationsKnown ? 0 : undefined,
      hasFailed: useSelector(portfolioBalanceEarnHasErrorSelector),
    },
    futures: {
      value: inFutures ?? (isWalletEmpty ? 0 : undefined),
      hasFailed: useSelector(portfolioBalanceFuturesHasErrorSelector) && mayHaveWallet,
    },
  })
  return { sum, inFutures }
}
