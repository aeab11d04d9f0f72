import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { authenticatedSelector, isLoggingOutSelector } from '@veltra/authentication/auth'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { GuideToRisks } from '../components/investorNotices'
import { OnboardingInfo } from '../components/OnboardingInfo'
import { usePutOffOnLeave } from '../hooks/useCloseFlow'
import { useOnboardingStartConfigs } from '../hooks/useOnboardingStartConfigs'
import { useStartQuestionnaire } from '../hooks/useStartQuestionnaire'

const SigningOut = () => (
  <Screen>
    <Layout flex align="center" justify="center">
      <LoadingSpinner isLarge />
    </Layout>
  </Screen>
)

/** Says why the exchange asks, before it does. */
export const OnboardingStartQuestionnaireView = () => {
  const { t } = useTranslation()
  const { flowName } = useParams<'OnboardingKycStartQuestionnaire'>()
  const flow = useParameterizedSelector(kycFlowWithNameSelector, { flowName })
  const configs = useOnboardingStartConfigs(flow)
  const { flowTrackingName } = configs
  const start = useStartQuestionnaire(flow, flowTrackingName)
  const { navigate } = useNavigation()
  usePutOffOnLeave(flow)
  // Nobody is held by questions that can't be answered yet.
  const isBlocking = !!flow?.blocking && !configs.buttonDisabled
  useBlockBack(isBlocking)

  const trackOpening = useEffectEvent(() => {
    if (flowTrackingName)
      trackEvent(`Onboarding - ${flowTrackingName}: Screen`, { remediation: flow?.type === 'remediation' })
  })
  useEffect(() => trackOpening(), [])

  const leave = useEffectEvent(useLeaveScreen())
  const isSignedIn = useSelector(authenticatedSelector)
  useEffect(() => {
    if (!isSignedIn) leave()
  }, [isSignedIn])

  if (useSelector(isLoggingOutSelector)) return <SigningOut />
  return (
    <OnboardingInfo
      leftAligned
      image={configs.imageSource}
      title={t(configs.titleTranslationKey)}
      subtitleKey={configs.subtitleTranslationKey}
      subtitleValues={configs.subtitleTranslationValues}
      onLinkPress={configs.onLinkPress}
      noteKey={configs.noteTranslationKey}
      buttonText={t(configs.buttonTranslationKey)}
      disabled={configs.buttonDisabled}
      onButtonPress={start}
      onClosePress={isBlocking ? undefined : () => navigate(config.homeScreen)}
    >
      {configs.isAssessment && <GuideToRisks spacingTop={6} />}
    </OnboardingInfo>
  )
}
