import { useEffect, useState } from 'react'
import { useDispatch, useStore } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { dismissedKycFlowBanner } from '@veltra/onboarding/state/kycFlowActions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Puts a flow off: the app doesn't come up with it by itself again. */
export const useCloseFlow = (flow: KycFlow | null) => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  return () => {
    if (flow?.id) dispatch(dismissedKycFlowBanner(flow.id))
    navigate(config.homeScreen)
  }
}

/**
 * Puts a flow off as well when its first screen is left by the back button or by a link. Otherwise it would come up again at
 * once, and nobody could get past it.
 */
export const usePutOffOnLeave = (flow: KycFlow | null) => {
  const { dispatch, getState } = useStore<RootState>()
  const { addListener } = useNavigation()
  // Once it is answered, another may have its name.
  const [first] = useState(flow)
  const putOff = useEffectEvent(() => {
    if (first?.id && !first.blocking && isAuthenticatedSelector(getState()))
      dispatch(dismissedKycFlowBanner(first.id))
  })
  // The screen itself may stay until it has slid out.
  useEffect(() => addListener('beforeRemove', putOff), [addListener])
}
