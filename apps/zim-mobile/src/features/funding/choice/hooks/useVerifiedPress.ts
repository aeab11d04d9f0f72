import { useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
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
  const { getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  return () => {
    const isVerified = verificationStatusSelector(getState()) === 'verified'
    const location = isVerified ? 'funding flow' : 'empty state'
    trackEvent(event, { method: depositMethod, assetId, location })
    if (isVerified) start()
    else navigate(Routes.DepositMethodEmptyStateAdditionalVerificationPanel, { depositMethod })
  }
}
