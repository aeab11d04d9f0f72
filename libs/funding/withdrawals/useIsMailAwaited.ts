import { useIsFocused } from '@react-navigation/native'
import { maxBy } from 'es-toolkit/array'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { normalizeWithdrawalTransferStatus } from '../transferStatus'
import { loadWithdrawalStatuses } from './actions'
import { withdrawalStatusesSelector } from './selectors'

const NEXT_LOOK = 5000

/** Whether the latest withdrawal of the asset, if one is given, waits for the user's answer to a mail. */
export const useIsMailAwaited = (assetId?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused && assetId !== undefined
  const withdrawals = useSelector(withdrawalStatusesSelector)?.filter(({ asset }) => asset === assetId)
  const latest = maxBy(withdrawals ?? [], ({ request_time }) => Number(request_time))
  const isAwaited = latest !== undefined && normalizeWithdrawalTransferStatus(latest) === 'Initiated'

  useEffect(() => {
    if (isSeen) dispatch(loadWithdrawalStatuses(assetId))
  }, [dispatch, isSeen, assetId])
  useEffect(() => {
    if (!isSeen || !isAwaited) return
    const timer = setInterval(() => dispatch(loadWithdrawalStatuses(assetId)), NEXT_LOOK)
    return () => clearInterval(timer)
  }, [dispatch, isSeen, isAwaited, assetId])
  return isAwaited
}
