import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { normalizeWithdrawalTransferStatus } from '../transferStatus'
import { loadWithdrawalStatuses } from './actions'
import { withdrawalStatusesSelector } from './selectors'

const NEXT_LOOK = 5000

/**
 * Whether the withdrawal of this id waits for the user's answer to a mail. Undefined until the exchange lists it, which can
 * be some time after its answer, and for good without an id.
 */
export const useIsMailAwaited = (referenceId?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused && referenceId !== undefined
  const withdrawal = useSelector(withdrawalStatusesSelector)?.find(
    ({ reference_id }) => reference_id === referenceId,
  )
  const isAwaited = withdrawal && normalizeWithdrawalTransferStatus(withdrawal) === 'Initiated'

  useEffect(() => {
    if (isSeen) dispatch(loadWithdrawalStatuses())
  }, [dispatch, isSeen])
  useEffect(() => {
    if (!isSeen || isAwaited === false) return
    const timer = setInterval(() => dispatch(loadWithdrawalStatuses()), NEXT_LOOK)
    return () => clearInterval(timer)
  }, [dispatch, isSeen, isAwaited])
  return isAwaited
}
