import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import { mayHaveStakesSelector } from '@veltra/earn/availability'
import {
  isEarnAllocationsLoadingSelector,
  isEarnListStrategiesLoadingSelector,
} from '@veltra/earn/strategies'
import { useFundingStatusData } from '@veltra/funding/useFundingStatusData'
import { isFuturesSignedInSelector } from '@veltra/futures/slice/access'
import { getFuturesTransferInfo } from '@veltra/futures/slice/actions'
import { isBalancesLoadingSelector } from '@veltra/portfolio/balances/selectors'
import { useFetchNftBalance } from '@veltra/portfolio/nft/useFetchNftBalance'
import { useNftOpenOffers } from '@veltra/portfolio/nft/useNftOpenOffers'
import { loadMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'

/** Loads what the page shows beside the balances, which come by themselves, and all of it again on request. */
export const usePortfolioLoads = () => {
  const dispatch = useDispatch()
  const mayHaveStakes = useSelector(mayHaveStakesSelector)
  const isFuturesSignedIn = useSelector(isFuturesSignedInSelector)
  const { depositStatusesFetch, withdrawalStatusesFetch } = useFundingStatusData()
  const nftWallet = useFetchNftBalance()
  const nftOffers = useNftOpenOffers()

  useEffect(() => {
    if (isFuturesSignedIn) dispatch(getFuturesTransferInfo())
  }, [dispatch, isFuturesSignedIn])

  const loads = [
    useSelector(isBalancesLoadingSelector),
    useSelector(isEarnListStrategiesLoadingSelector),
    useSelector(isEarnAllocationsLoadingSelector),
    depositStatusesFetch.isLoading,
    withdrawalStatusesFetch.isLoading,
    nftWallet.isLoading,
  ]
  return {
    isRefreshing: loads.includes(true),
    refresh: () => {
      dispatch(earnListStrategies())
      depositStatusesFetch.fetch()
      withdrawalStatusesFetch.fetch()
      void nftWallet.refetch()
      void nftOffers.refetch()
      if (mayHaveStakes) dispatch(earnListAllocations())
      dispatch(loadMarginEligibilityDeclaration())
    },
  }
}
