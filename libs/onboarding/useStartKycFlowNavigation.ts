import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { config } from './configuration'
import type { KycFlow } from './kyc/flow'
import * as kinds from './kyc/flowKinds'
import { getStartKycFlowScreen, type PendingFlows } from './kyc/getStartKycFlowScreen'
import { dismissedKycFlowBanner } from './state/kycFlowActions'
import { isFlowAcknowledgedSelector } from './state/kycFlowSelectors'
import { useVerificationRequirementsNavigation } from './useVerificationRequirementsNavigation'

/** Nobody can answer it until the settings are unlocked. What blocks the user anyway opens all the same. */
const isLocked = (flow: KycFlow, state: RootState) =>
  !flow.blocking &&
  (kinds.isDisableGSLRequired(flow.userAction) ||
    (hasSettingsLockSelector(state) && kinds.isGlobalSettingsLockSensitiveFlow(flow)))

/** The user has still to read of the risks. */
const needsRiskWarning = ({ id, name, title }: KycFlow, state: RootState) =>
  kinds.isUKFinPromCategoryOnboardingFlow(name, title) && !isFlowAcknowledgedSelector(state, { flowId: id })

/** Gives what opens terms or questions. */
export const useOpenKycFlow = () => {
  const { navigate } = useNavigation()
  const { dispatch, getState } = useStore<RootState>()
  const { startVerificationRequirementsNavigation } = useVerificationRequirementsNavigation()

  return ({ legalFlow, kycFlow, displayContextScreen }: PendingFlows) => {
    const state = getState()
    if (kycFlow) {
      const { id, name: flowName, title, userAction, blocking } = kycFlow
      if (id && kinds.isBriselFlow(kycFlow) && !blocking) dispatch(dismissedKycFlowBanner(id))
      if (kinds.isContactSupportRequired(userAction))
        return navigate(Routes.Onboarding, {
          screen: 'OnboardingContactCE',
          params: { flowName },
        })
      if (isLocked(kycFlow, state)) return navigate(config.globalSettingsLockPanel)
      if (needsRiskWarning(kycFlow, state))
        return navigate(Routes.Onboarding, {
          screen: 'OnboardingRiskWarning',
          params: { flowName },
        })
      const isAboutTheUser = kinds.isVerificationFlow(title) || kinds.isDocumentsFlow(title)
      if (!displayContextScreen && isAboutTheUser && !legalFlow) {
        // Where nothing is missing, the exchange still looks at what it got.
        if (!startVerificationRequirementsNavigation()) navigate(Routes.AccountVerifyingPanel)
        return
      }
    }
    const next = getStartKycFlowScreen({
      legalFlow,
      kycFlow,
      displayContextScreen:
        displayContextScreen ?? (!!kycFlow && kinds.requiresStartQuestionnaireScreen(kycFlow)),
    })
    if (next) navigate(Routes.Onboarding, next)
  }
}

/** Opens what the user has to agree to or to answer; nothing when nothing is pending. */
export const useStartKycFlowNavigation = (flows: PendingFlows) => {
  const openKycFlow = useOpenKycFlow()
  return { navigateToKycFlow: () => openKycFlow(flows) }
}
