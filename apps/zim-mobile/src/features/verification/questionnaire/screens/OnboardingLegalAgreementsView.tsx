import { useTranslation } from 'react-i18next'
import { useBlockBack } from '@veltra/common-components/hooks/useBlockBack'
import { useParams } from '@veltra/navigation/useParams'
import { flowNameTranslationKey } from '../../questions/model/translationKeys'
import { OnboardingCheckboxLegalView } from '../components/OnboardingCheckboxLegalView'
import { OnboardingInfo } from '../components/OnboardingInfo'
import { OnboardingTextLegalView } from '../components/OnboardingTextLegalView'
import { useAgreement } from '../hooks/useAgreement'
import { useKycFlowVersion } from '../hooks/useKycFlowVersion'

/** Terms that the exchange wants the user to accept. */
export const OnboardingLegalAgreementsView = () => {
  const { t } = useTranslation()
  const version = useParams<'OnboardingLegalAgreements'>()
  const flow = useKycFlowVersion(version)
  const { page, hasBoxes, isAgreed, isSending, isBusy, accept, close } = useAgreement(flow, version.flowName)
  // Who left now would never hear that the exchange has refused.
  const isHeld = isBusy || (flow?.blocking ?? false)
  useBlockBack(isHeld)
  if (!page) return null

  const Terms = hasBoxes ? OnboardingCheckboxLegalView : OnboardingTextLegalView
  return (
    <OnboardingInfo
      leftAligned
      image={hasBoxes ? 'warning' : undefined}
      title={t(hasBoxes ? 'ONBOARDING.KYC_FLOW.TERMS_TITLE' : flowNameTranslationKey(page.flowName))}
      buttonText={t(
        hasBoxes ? 'ONBOARDING.KYC_FLOW.CONTINUE' : flowNameTranslationKey(page.flowName, 'BUTTON'),
      )}
      disabled={!isAgreed || isSending}
      loading={isSending}
      onButtonPress={accept}
      onClosePress={isHeld ? undefined : close}
    >
      <Terms kycScreen={page} />
    </OnboardingInfo>
  )
}
