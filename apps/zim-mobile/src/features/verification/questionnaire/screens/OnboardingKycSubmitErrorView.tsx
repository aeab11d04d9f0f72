import { useTranslation } from 'react-i18next'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { recordError } from '@veltra/app-shared/recordError'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { OnboardingInfo } from '../components/OnboardingInfo'

/** The exchange has refused the answers. Beneath it lies the screen that has sent them. */
export const OnboardingKycSubmitErrorView = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { flowName } = useParams<'OnboardingKycSubmitError'>()
  const flow = useSelectorSnapshot(kycFlowWithNameSelector, { flowName })
  return (
    <OnboardingInfo
      image="warning"
      title={t('ONBOARDING.KYC_FLOW.ERROR_TITLE')}
      subtitleKey="ONBOARDING.KYC_FLOW.ERROR_SUBTITLE"
      onLinkPress={() => void openInAppBrowser('learn').catch(recordError)}
      buttonText={t('ONBOARDING.KYC_FLOW.RETAKE')}
      onButtonPress={goBack}
      onClosePress={flow?.blocking ? undefined : () => navigate(config.homeScreen)}
    />
  )
}
