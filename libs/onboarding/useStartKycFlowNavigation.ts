import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { KycFlow } from './kyc/flow'
import { toCome } from '@veltra/framework/toCome'

interface PendingFlows {
  legalFlow?: KycFlow | null
  kycFlow?: KycFlow | null
  /** Begins with the screen that says what the questions are for. */
  displayContextScreen?: boolean
}

/** Opens what the user has to agree to or to answer; nothing when nothing is pending. */
export const useStartKycFlowNavigation = ({ legalFlow, kycFlow }: PendingFlows) => {
  const { navigate } = useNavigation()
  return {
    navigateToKycFlow: toCome('The first screen of a pending verification', () => {
      if (legalFlow || kycFlow) navigate(Routes.Onboarding)
    }),
  }
}
