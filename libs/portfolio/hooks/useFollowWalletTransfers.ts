import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import { fetchTransferStatuses } from '../balances/actions'
import { useSentUnderWay } from './useMoneyUnderWay'

const INTERVAL = 3000
const isAskingSelector = createLoadingSelector(fetchTransferStatuses)

/** Asks how the transfers to futures stand until they have arrived. What has would count twice. */
export const useFollowWalletTransfers = () => {
  const dispatch = useDispatch()
  const isAsking = useSelector(isAskingSelector)
  const isUnderWay = useSentUnderWay().length > 0
  const isFollowing = useIsFocused() && isUnderWay && !isAsking
  useEffect(() => {
    if (!isFollowing) return undefined
    const timer = setTimeout(() => dispatch(fetchTransferStatuses('futures')), INTERVAL)
    return () => clearTimeout(timer)
  }, [dispatch, isFollowing])
}
