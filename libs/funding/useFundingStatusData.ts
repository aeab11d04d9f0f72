import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useIsLoadingFirstTime } from '@veltra/common-components/polling/useIsLoadingFirstTime'
import { loadingActionSelector } from '@veltra/framework/loading'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadDepositStatuses } from './deposits/actions'
import { loadWithdrawalStatuses } from './withdrawals/actions'

type LoadStatuses = typeof loadDepositStatuses | typeof loadWithdrawalStatuses

const useStatusesFetch = (loadStatuses: LoadStatuses, asset?: string) => {
  const dispatch = useDispatch()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const isLoading = useParameterizedSelector(loadingActionSelector, loadStatuses.type)
  const isFocused = useIsFocused()
  // A page above may have asked for those of another asset.
  useEffect(() => {
    if (isAuthenticated && isFocused) dispatch(loadStatuses(asset))
  }, [dispatch, loadStatuses, isAuthenticated, isFocused, asset])
  return {
    isLoading,
    isLoadingInitially: useIsLoadingFirstTime(isLoading, isAuthenticated),
    fetch: () => {
      if (isAuthenticated) dispatch(loadStatuses(asset))
    },
  }
}

/** Keeps in the store where the deposits and withdrawals of an asset stand, or those of all assets. */
export const useFundingStatusData = (asset?: string) => ({
  depositStatusesFetch: useStatusesFetch(loadDepositStatuses, asset),
  withdrawalStatusesFetch: useStatusesFetch(loadWithdrawalStatuses, asset),
})
