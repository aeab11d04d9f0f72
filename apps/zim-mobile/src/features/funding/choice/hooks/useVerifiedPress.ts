import { useStore } from 'react-redux'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { verificationStatusSelector } from '@veltra/onboarding/verification'

interface VerifiedPress {
  assetId: string
  event: string
  /** As people call it. */
  depositMethod: string
  start: () => void
}

/** Gives the press of a method that is only for who is verified. All others hear how to get there. */
export const useVerifiedPress = ({ assetId, event, depositMethod, start }: VerifiedPress) => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  const { onVerifyPress } = useVerifyButton()
  return () => {
    const status = verificationStatusSelector(getState())
    const isVerified = status === 'verified'
    const location = isVerified ? 'funding flow' : 'empty state'
    trackEvent(event, { method: depositMethod, assetId, location })
    if (isVerified) return start()
    // The panel speaks of a verification that has begun.
    if (status !== 'notStarted') {
      return navigate(Routes.DepositMethodEmptyStateAdditionalVerificationPanel, { depositMethod })
    }
    dispatch(setVerificationFlowOrigin('funding'))
    onVerifyPress()
  }
}
