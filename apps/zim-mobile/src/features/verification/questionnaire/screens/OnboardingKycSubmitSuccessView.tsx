import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { flowBeforeTierSelector, kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { isT3VerificationTargetedSelector } from '@veltra/onboarding/state/tierSelectors'
import { OnboardingInfo } from '../components/OnboardingInfo'
import { useNextDocumentScreen } from '../hooks/useNextDocumentScreen'
import { getSuccessTexts } from '../hooks/successTexts'

const THIRD_TIER = { tier: 3 }

/** The exchange has taken the answers. From here the verification goes on, if there is more to it. */
export const OnboardingKycSubmitSuccessView = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { verificationStatus, flowName = '' } = useParams<'OnboardingKycSubmitSuccess'>()
  const title = useSelectorSnapshot(kycFlowWithNameSelector, { flowName })?.title
  const flowBefore = useParameterizedSelector(flowBeforeTierSelector, THIRD_TIER)
  const document = useNextDocumentScreen()
  const next = useSelector(isT3VerificationTargetedSelector) ? document : null
  const texts = getSuccessTexts({ flowName, title, verificationStatus, hasNext: !!next })

  const goHome = () => navigate(config.homeScreen)
  const goOn = () => {
    if (flowBefore) return navigate('OnboardingKycStartQuestionnaire', { flowName: flowBefore.name })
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
