import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { usePrevious } from '@veltra/common-components/hooks/usePrevious'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { unfinishedDepositAndWithdrawalEntriesSelector } from '@veltra/portfolio/ledger/selectors'

const INTERVAL = 10_000

/** Asks how deposits and withdrawals stand as long as some are under way, and loads what is booked once one has ended. */
export const useFollowTransfers = (loadBooked: () => void, assetId?: string) => {
  const dispatch = useDispatch()
  const { length: count } = useSelector(unfinishedDepositAndWithdrawalEntriesSelector)
  const isSeen = useIsFocused()
  const isFollowing = useSelector(appStateSelector) === 'active' && isSeen && count > 0
  useEffect(() => {
    if (!isFollowing) return undefined
    const timer = setInterval(() => {
      dispatch(loadDepositStatuses(assetId))
      dispatch(loadWithdrawalStatuses(assetId))
    }, INTERVAL)
    return () => clearInterval(timer)
  }, [dispatch, isFollowing, assetId])

  const hasEnded = count < (usePrevious(count) ?? 0)
  const load = useEffectEvent(loadBooked)
  useEffect(() => {
    if (hasEnded && isSeen) load()
  }, [hasEnded, isSeen])
}
