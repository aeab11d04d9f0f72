import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import { fetchTransferStatuses } from '../balances/actions'

const INTERVAL = 3000
const isAskingSelector = createLoadingSelector(fetchTransferStatuses)

/** Asks how they stand until they have arrived. What has would count twice. */
export const useFollowWalletTransfers = (isWanted: boolean) => {
  const dispatch = useDispatch()
  const isAsking = useSelector(isAskingSelector)
  const isFollowing = useIsFocused() && isWanted && !isAsking
  useEffect(() => {
    if (!isFollowing) return undefined
    const timer = setTimeout(() => dispatch(fetchTransferStatuses('futures')), INTERVAL)
    return () => clearTimeout(timer)
  }, [dispatch, isFollowing])
}
