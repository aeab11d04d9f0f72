import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import {
  endedTransfersSelector,
  unfinishedDepositAndWithdrawalEntriesSelector,
} from '@veltra/portfolio/ledger/selectors'

const INTERVAL = 10_000
/** Others can send money of which the app knows nothing. */
const QUIET_INTERVAL = 30_000

/** Asks how deposits and withdrawals stand as long as they are seen, and loads what is booked once one has ended. */
export const useFollowTransfers = (loadBooked: () => void, assetId?: string) => {
  const dispatch = useDispatch()
  const hasSome = useSelector(unfinishedDepositAndWithdrawalEntriesSelector).length > 0
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused
  useEffect(() => {
    if (!isSeen) return undefined
    const ask = () => {
      dispatch(loadDepositStatuses(assetId))
      dispatch(loadWithdrawalStatuses(assetId))
    }
    const timer = setInterval(ask, hasSome ? INTERVAL : QUIET_INTERVAL)
    return () => clearInterval(timer)
  }, [dispatch, isSeen, hasSome, assetId])

  const ended = useSelector(endedTransfersSelector)
  const endedBefore = useRef(ended)
  const load = useEffectEvent(loadBooked)
  useEffect(() => {
    const hasEnded = endedBefore.current !== undefined && ended !== endedBefore.current
    endedBefore.current = ended
    if (hasEnded && isFocused) load()
  }, [ended, isFocused])
}
