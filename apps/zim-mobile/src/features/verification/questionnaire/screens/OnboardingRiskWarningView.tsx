import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { accountProfileSelector } from '@veltra/user-account/identity'
import { GuideToRisks } from '../components/investorNotices'
import { OnboardingInfo } from '../components/OnboardingInfo'
import { useCloseFlow } from '../hooks/useCloseFlow'

const TEXTS = 'ONBOARDING.KYC_FLOW'

/** Comes before the first questions that British rules demand. */
export const OnboardingRiskWarningView = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { flowName } = useParams<'OnboardingRiskWarning'>()
  const flow = useParameterizedSelector(kycFlowWithNameSelector, { flowName })
  const firstName = useSelector(accountProfileSelector)?.first_name ?? ''
  const close = useCloseFlow(flow)
  const isBlocking = flow?.blocking ?? false
  useBlockBack(isBlocking)

  const goOn = () =>
    flow && navigate('OnboardingKycStartQuestionnaire', { flowName: flow.name, stackAnimation: 'default' })
  return (
    <OnboardingInfo
      leftAligned
      title={t(`${TEXTS}.INVESTOR_QUESTIONNAIRE_TITLE.UKFINPROM_RISK_WARNING`)}
      subtitleKey={`${TEXTS}.INVESTOR_QUESTIONNAIRE_SUBTITLE.UKFINPROM_RISK_WARNING${firstName && '_FIRST_NAME'}`}
      subtitleValues={{ firstName }}
      buttonText={t(`${TEXTS}.CONTINUE`)}
      onButtonPress={goOn}
      onClosePress={isBlocking ? undefined : close}
    >
      <GuideToRisks spacingTop={6} />
    </OnboardingInfo>
  )
}
