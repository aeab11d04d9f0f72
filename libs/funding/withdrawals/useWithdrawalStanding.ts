import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { finishedStatus, normalizeWithdrawalTransferStatus } from '../transferStatus'
import { loadWithdrawalStatuses } from './actions'
import { withdrawalStatusesSelector } from './selectors'

const NEXT_LOOK = 5000

/**
 * Where the withdrawal of this id stands, until it has ended: it may wait for the user's answer to a mail, or come back.
 * Undefined until the exchange lists it, which can be some time after its answer, and for good without an id.
 */
export const useWithdrawalStanding = (referenceId?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused && referenceId !== undefined
  const withdrawal = useSelector(withdrawalStatusesSelector)?.find(
    ({ reference_id }) => reference_id === referenceId,
  )
  const standing = withdrawal && normalizeWithdrawalTransferStatus(withdrawal)
  const isOver = !!standing && finishedStatus.includes(standing)

  useEffect(() => {
    if (isSeen) dispatch(loadWithdrawalStatuses())
  }, [dispatch, isSeen])
  useEffect(() => {
    if (!isSeen || isOver) return
    const timer = setInterval(() => dispatch(loadWithdrawalStatuses()), NEXT_LOOK)
    return () => clearInterval(timer)
  }, [dispatch, isSeen, isOver])
  return standing
}
