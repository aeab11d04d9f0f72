/*
 * Turns the account's creation time into a running countdown text, and tells the store when the
 * time is up.
 */
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { useTimeLeft } from '@veltra/common-components/hooks/useTimeLeft'
import { accountCreationDateSelector } from '@veltra/user-account/selectors'
import { coolOffPeriodEnded } from '../state/kycFlowActions'
import { getCoolOffEnd, getFormattedTimeFromSeconds } from './coolOff'

/** The time that is left until a new account may trade, as it is written. */
export const useKycCoolOff = () => {
  const dispatch = useDispatch()
  const locale = useSelector(localeSelector)
  const created = useSelector(accountCreationDateSelector)
  const timestamp = created === undefined ? undefined : getCoolOffEnd(created)
  const { isExpired, totalSeconds = 0 } = useTimeLeft({ timestamp, interval: 1000 })
  // Dispatching waits for the effect, since rendering must not change the store; the dependencies
  // keep later ticks from repeating it.
  useEffect(() => {
    if (isExpired) dispatch(coolOffPeriodEnded())
  }, [dispatch, isExpired])
  // Rounding up shows 0.4 seconds as a whole one, so zeros don't appear early.
  return getFormattedTimeFromSeconds(Math.ceil(totalSeconds), locale)
}
