import { useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { logout } from '@veltra/authentication/authActions'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import * as kinds from '@veltra/onboarding/kyc/flowKinds'
import { getFlowScreen } from '@veltra/onboarding/kyc/getStartKycFlowScreen'
import { acknowledgedKycFlow, dismissedKycFlowBanner } from '@veltra/onboarding/state/kycFlowActions'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { useVerificationRequirementsNavigation } from '@veltra/onboarding/useVerificationRequirementsNavigation'
import { Routes } from '@veltra/navigation/Routes'
import { loadAccountProfile } from '@veltra/user-account/actions'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'

const isHeldByLock = (flow: KycFlow, state: RootState) =>
  kinds.isDisableGSLRequired(flow.userAction) ||
  (hasSettingsLockSelector(state) && kinds.isGlobalSettingsLockSensitiveFlow(flow))

/** Goes from the words about a questionnaire to what the user has to do. */
export const useStartQuestionnaire = (flow: KycFlow | null, trackingName?: string) => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  const { startVerificationRequirementsNavigation } = useVerificationRequirementsNavigation()

  return () => {
    if (!flow) return undefined
    dispatch(acknowledgedKycFlow(flow.id))
    if (trackingName)
      trackEvent(`Onboarding - ${trackingName}: Continue`, { remediation: flow.type === 'remediation' })
    if (kinds.isBriselPendingVerificationFlow(flow)) return dispatch(logout())
    if (isHeldByLock(flow, getState())) return navigate(config.globalSettingsLockPanel)
    if (kinds.isDocumentsFlow(flow.title) || kinds.isVerificationFlow(flow.title)) {
      if (startVerificationRequirementsNavigation()) return undefined
      // What the app knows of the account is older than the flow, or the exchange still looks at what it got. Nobody may be
      // held by what they can't do anything about.
      dispatch(dismissedKycFlowBanner(flow.id))
      dispatch(loadAccountProfile())
      dispatch(getDocuments())
      return navigate(config.homeScreen)
    }
    return navigate(Routes.Onboarding, getFlowScreen(flow))
  }
}
