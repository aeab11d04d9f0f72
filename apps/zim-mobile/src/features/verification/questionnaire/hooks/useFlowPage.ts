import { useSelector } from 'react-redux'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isUKFinPromCategoryFlow } from '@veltra/onboarding/kyc/flowKinds'
import { hasBlockingVerificationRemediationFlowSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { useKycScreens } from '../../questions/model/useKycScreens'
import { emitKycFlowNextPress } from '../../questions/nextPress'
import { useKycSubmitButton } from '../../questions/submission/useKycSubmitButton'
import { useSubmitKycFlowResult } from '../../questions/submission/useSubmitKycFlowResult'
import { getNextStep } from './pages'
import { useKycFlowVersion } from './useKycFlowVersion'

/** What a page of a questionnaire shows, and where its button leads. */
export const useFlowPage = () => {
  const { navigate } = useNavigation()
  const params = useParams<'OnboardingKycFlow'>()
  const { screenIndex } = params
  const flow = useKycFlowVersion(params)
  const screens = useKycScreens(flow)
  const page = screens[screenIndex]
  const isBlockedElsewhere = useSelector(hasBlockingVerificationRemediationFlowSelector)
  const isLastScreen = screenIndex === screens.length - 1 && !isUKFinPromCategoryFlow(flow?.name, flow?.title)
  const { isButtonLoading, isBusy, submit } = useKycSubmitButton(flow, isLastScreen)

  const goOn = () => {
    if (!flow) return undefined
    emitKycFlowNextPress()
    const version = { flowName: flow.name, flowHash: flow.hash }
    const step = getNextStep(flow, screens, params)
    if (step === 'stay') return undefined
    if (step === 'submit') return submit()
    if (step === 'confirm') return navigate('OnboardingKycConfirm', version)
    if (step === 'review') return navigate('OnboardingKycFlowReview', version)
    return navigate('OnboardingKycFlow', { ...version, ...step })
  }
  useSubmitKycFlowResult({ currentFlow: flow, isLastScreen, onRetry: goOn })
  return {
    flow,
    page,
    pageCount: screens.length,
    isBlocking: isBlockedElsewhere || !!page?.blocking,
    isButtonLoading,
    isBusy,
    goOn,
  }
}
