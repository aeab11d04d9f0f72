import { useIsFocused } from '@react-navigation/native'
import { maxBy } from 'es-toolkit/array'
import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { normalizeWithdrawalTransferStatus } from '../transferStatus'
import { loadWithdrawalStatuses } from './actions'
import { withdrawalStatusesSelector } from './selectors'

const NEXT_LOOK = 5000

/**
 * Whether the latest withdrawal of the asset, if one is given, waits for the user's answer to a mail. Nothing until the
 * exchange has told: a list from before may not know of it.
 */
export const useIsMailAwaited = (assetId?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused && assetId !== undefined
  const withdrawals = useSelector(withdrawalStatusesSelector)
  const [before] = useState(withdrawals)
  const ofAsset = withdrawals?.filter(({ asset }) => asset === assetId) ?? []
  const latest = maxBy(ofAsset, ({ request_time }) => Number(request_time))
  const isWaiting = latest !== undefined && normalizeWithdrawalTransferStatus(latest) === 'Initiated'
  const isAwaited = isWaiting || withdrawals !== before ? isWaiting : undefined

  useEffect(() => {
    if (isSeen) dispatch(loadWithdrawalStatuses(assetId))
  }, [dispatch, isSeen, assetId])
  useEffect(() => {
    if (!isSeen || isAwaited === false) return
    const timer = setInterval(() => dispatch(loadWithdrawalStatuses(assetId)), NEXT_LOOK)
    return () => clearInterval(timer)
  }, [dispatch, isSeen, isAwaited, assetId])
  return isAwaited
}
