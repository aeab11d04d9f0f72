import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { createSelector } from 'reselect'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { allBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'
import {
  endedDepositsSelector,
  endedWithdrawalsSelector,
  unfinishedDepositAndWithdrawalEntriesSelector,
} from '@veltra/portfolio/ledger/selectors'

const INTERVAL = 10_000
/** Others can send money of which the app knows nothing. */
const QUIET_INTERVAL = 30_000

/** What is booked changes them, such as a transfer to futures. */
const balancesSelector = createSelector(
  [allBalancesWithHistorySelector],
  balances =>
    Object.values(balances)
      .map(({ asset, balance }) => `${asset} ${balance}`)
      .join() || undefined,
)

/** Runs in front of the user when something else is known than the last time there, not when it gets known. */
const useOnChange = (known: string | undefined, run: () => void) => {
  const before = useRef(known)
  const isFocused = useIsFocused()
  const tell = useEffectEvent(run)
  useEffect(() => {
    if (!isFocused) return
    const hasChanged = before.current !== undefined && known !== before.current
    before.current = known
    if (hasChanged) tell()
  }, [known, isFocused])
}

/** Asks how deposits and withdrawals stand as long as they are seen. */
const useAskForTransfers = (assetId?: string) => {
  const dispatch = useDispatch()
  const hasSome = useSelector(unfinishedDepositAndWithdrawalEntriesSelector).length > 0
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused
  const ask = useCallback(() => {
    dispatch(loadDepositStatuses(assetId))
    dispatch(loadWithdrawalStatuses(assetId))
  }, [dispatch, assetId])
  useEffect(() => {
    if (!isSeen) return undefined
    const timer = setInterval(ask, hasSome ? INTERVAL : QUIET_INTERVAL)
    return () => clearInterval(timer)
  }, [ask, isSeen, hasSome])
  // What the balance has is no longer on its way.
  useOnChange(useSelector(balancesSelector), ask)
}

/** Keeps up with them, and loads what is booked once something was. */
export const useFollowTransfers = (loadBooked: () => void, assetId?: string) => {
  useAskForTransfers(assetId)
  useOnChange(useSelector(endedDepositsSelector), loadBooked)
  useOnChange(useSelector(endedWithdrawalsSelector), loadBooked)
  useOnChange(useSelector(balancesSelector), loadBooked)
}
