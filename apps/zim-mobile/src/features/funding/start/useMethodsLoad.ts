import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { FundingMode } from '@veltra/funding/fundingMode'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { loadAccountProfile } from '@veltra/user-account/actions'

const LOADS = {
  [FundingMode.Deposit]: loadAllDepositMethods,
  [FundingMode.Withdraw]: loadAllWithdrawalMethods,
}

/** Then the screens go on with what is known, and say themselves what they lack. */
const LONGEST_WAIT = 10_000

/** Some methods are offered by the user's country, which a new sign-in has yet to learn. Who can't learn it goes on. */
const isCountryComingSelector = (state: RootState) => {
  const { running, hasFailed } = getLoading(state, loadAccountProfile)
  return running > 0 && !hasFailed
}

/**
 * Loads the methods of all assets where they are missing. When that has failed, nobody knows which ways there are for a
 * currency; the first step of a coin doesn't depend on them.
 */
export const useMethodsLoad = (type: FundingMode) => {
  const dispatch = useDispatch()
  const load = LOADS[type]
  const { running, isDone, hasFailed } = useSelector((state: RootState) => getLoading(state, load))
  const isCountryComing = useSelector(isCountryComingSelector)
  const [reloads, setReloads] = useState(0)
  // An earlier load may have failed, which says nothing of this one.
  const [wait, setWait] = useState<'not asked' | 'asked' | 'over'>('not asked')
  useEffect(() => {
    dispatch(load(reloads > 0))
    const timers = [setTimeout(setWait, 0, 'asked'), setTimeout(setWait, LONGEST_WAIT, 'over')]
    return () => timers.forEach(clearTimeout)
  }, [dispatch, load, reloads])

  const isAnswered = wait !== 'not asked' && running === 0
  const getStatus = () => {
    if (isAnswered && hasFailed && !isDone) return 'failed'
    return wait === 'over' || (isAnswered && isDone && !isCountryComing) ? 'settled' : 'loading'
  }
  const reload = () => {
    setWait('not asked')
    setReloads(count => count + 1)
  }
  return { status: getStatus(), reload }
}
