import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { earnClearErrors, earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import {
  isStakeRestrictedSelector,
  isStakingAvailableSelector,
  isStakingKnownUnavailableSelector,
  maySkipStakingVerificationSelector,
} from '@veltra/earn/availability'
import type { RootState } from '@veltra/framework/state'
import { showAboveStart, showStart } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** The end of the session leads elsewhere by itself. */
const mustLeaveSelector = (state: RootState) =>
  featureFlagsHaveLoadedSelector(state) && isStakingKnownUnavailableSelector(state)

/** A link leads here, too, who has yet to be verified. */
const mustVerifySelector = (state: RootState) =>
  !isStakeRestrictedSelector(state) && !maySkipStakingVerificationSelector(state)

/** Brings what the flow is about, and ends it for who may not stake any more. */
export const useStakingStack = () => {
  const { dispatch, getState } = useStore<RootState>()
  const isAvailable = useSelector(isStakingAvailableSelector)
  const mustLeave = useSelector(mustLeaveSelector)

  const whenInFront = useWhenInFront()
  const leave = useEffectEvent(async () => {
    if (!(await whenInFront())) return
    if (mustVerifySelector(getState())) showAboveStart(Routes.StakingAdditionalVerificationPanel)
    else showStart()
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
