import { useDispatch } from 'react-redux'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { dismissedKycFlowBanner } from '@veltra/onboarding/state/kycFlowActions'

/** Puts a flow off: the app doesn't come up with it by itself again. */
export const useCloseFlow = (flow: KycFlow | null) => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  return () => {
    if (flow?.id) dispatch(dismissedKycFlowBanner(flow.id))
    navigate(config.homeScreen)
  }
}
