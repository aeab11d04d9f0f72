import { useCallback } from 'react'
import { useStore } from 'react-redux'
import { usePolling } from '@veltra/common-components/polling/usePolling'
import type { RootState } from '@veltra/framework/state'
import { earnListAllocations } from './actions'
import { mayHaveStakesSelector } from './availability'
import { isEarnAllocationsLoadingSelector } from './strategies'

/** Keeps what earns up to date while its screen is seen: another device may change it, and no feed tells. */
export const EarnPoller = () => {
  const { dispatch, getState } = useStore<RootState>()
  const load = useCallback(() => {
    const state = getState()
    // A load that has failed goes on by itself, at the pace that the exchange can bear.
    if (mayHaveStakesSelector(state) && !isEarnAllocationsLoadingSelector(state)) {
      dispatch(earnListAllocations())
    }
  }, [dispatch, getState])
  usePolling(load)
  return null
}
