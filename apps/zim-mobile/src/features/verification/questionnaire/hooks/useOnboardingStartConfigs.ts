import { useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import * as kinds from '@veltra/onboarding/kyc/flowKinds'
import { kycTradingStateSelector } from '@veltra/onboarding/ukFinProm/tradingState'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { accountProfileSelector } from '@veltra/user-account/identity'
import { getStartTexts } from './startTexts'

/** Stands in for the name of who hasn't told it. */
const ANYBODY = 'Olvian'

/** What the screen before a questionnaire shows. */
export const useOnboardingStartConfigs = (flow: KycFlow | null) => {
  const tradingState = useSelector(kycTradingStateSelector)
  const firstName = useSelector(accountProfileSelector)?.first_name || ANYBODY
  const { name, title } = flow ?? {}
  const isAssessment = kinds.isUKFinPromAssessmentFlow(name, title)

  const onLinkPress = () => {
    const isAboutRisks = kinds.isUKFinPromCategoryOnboardingFlow(name, title)
    if (isAboutRisks) trackEvent('Onboarding - UKFinProm - PRW: Learn More')
    openInAppBrowser(isAboutRisks ? 'ukDisclaimer' : 'privacy').catch(recordError)
  }
  return {
    ...getStartTexts(flow, tradingState),
    subtitleTranslationValues: { firstName },
    noteTranslationKey: kinds.isQENFlow(name)
      ? 'ONBOARDING.KYC_FLOW.INVESTOR_QUESTIONNAIRE_NOTE.QEN'
      : undefined,
    imageSource: isAssessment ? undefined : ('warning' as const),
    onLinkPress,
    buttonDisabled: kinds.isUKFinPromFlow(name, title) && tradingState === 'locked',
    isAssessment,
  }
}
