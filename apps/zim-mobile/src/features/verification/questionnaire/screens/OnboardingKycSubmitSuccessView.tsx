import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { getNextDocumentScreen } from '@veltra/onboarding/documents/getNextDocumentScreen'
import { flowBeforeTierSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { isT3VerificationTargetedSelector } from '@veltra/onboarding/state/tierSelectors'
import { OnboardingInfo } from '../components/OnboardingInfo'
import { useAnsweredFlow } from '../hooks/useKycFlowVersion'
import { getSuccessTexts } from '../hooks/successTexts'

const THIRD_TIER = { tier: 3 }

/** Only who is on the way to the third tier has to hand in documents. */
const getNext = (state: RootState) =>
  isT3VerificationTargetedSelector(state) ? getNextDocumentScreen(state) : null

/** The exchange has taken the answers. From here the verification goes on, if there is more to it. */
export const OnboardingKycSubmitSuccessView = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { verificationStatus, flowName = '' } = useParams<'OnboardingKycSubmitSuccess'>()
  const title = useAnsweredFlow(flowName)?.title
  const flowBefore = useParameterizedSelector(flowBeforeTierSelector, THIRD_TIER)
  const { getState } = useStore<RootState>()
  const hasNext = useSelector((state: RootState) => !!getNext(state))
  const texts = getSuccessTexts({ flowName, title, verificationStatus, hasNext })

  const goHome = () => navigate(config.homeScreen)
  const goOn = () => {
    if (flowBefore) return navigate('OnboardingKycStartQuestionnaire', { flowName: flowBefore.name })
    const next = getNext(getState())
    return next ? navigate(Routes.Onboarding, next) : goHome()
  }
  return (
    <OnboardingInfo
      leftAligned
      image="checkMark"
      title={t(texts.title)}
      subtitleKey={texts.subtitle}
      buttonText={t(texts.button)}
      onButtonPress={goOn}
      onClosePress={goHome}
    />
  )
}
