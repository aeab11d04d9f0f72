import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { earnClearErrors, earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import { isStakingAvailableSelector, isStakingKnownUnavailableSelector } from '@veltra/earn/availability'
import type { RootState } from '@veltra/framework/state'
import { showStart } from '@veltra/navigation/navigationService'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** The end of the session leads elsewhere by itself. */
const mustLeaveSelector = (state: RootState) =>
  featureFlagsHaveLoadedSelector(state) && isStakingKnownUnavailableSelector(state)

/** Brings what the flow is about, and ends it for who may not stake any more. */
export const useStakingStack = () => {
  const dispatch = useDispatch()
  const isAvailable = useSelector(isStakingAvailableSelector)
  const mustLeave = useSelector(mustLeaveSelector)

  const whenInFront = useWhenInFront()
  const leave = useEffectEvent(async () => {
    if (await whenInFront()) showStart()
  })
  useEffect(() => {
    if (mustLeave) void leave()
  }, [mustLeave])

  useEffect(() => {
    if (!isAvailable) return
    dispatch(earnListAllocations())
    dispatch(earnListStrategies())
  }, [dispatch, isAvailable])

  useEffect(() => () => void dispatch(earnClearErrors()), [dispatch])
}
