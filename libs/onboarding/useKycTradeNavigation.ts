import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { ukFinPromFlowSelector } from './state/kycFlowSelectors'
import { kycTradingStateSelector, type KycTradingState } from './ukFinProm/tradingState'
import { useStartKycFlowNavigation } from './useStartKycFlowNavigation'

/** For whoever lets the user trade. */
export const useKycTradeNavigation = () => {
  const { getState } = useStore<RootState>()
  const kycFlow = useSelector(ukFinPromFlowSelector)
  const { navigateToKycFlow } = useStartKycFlowNavigation({ kycFlow })

  const open: Record<KycTradingState, () => void> = {
    active: () => undefined,
    coolOff: () => navigationService.navigate('OnboardingKycInfoPanel'),
    locked: () =>
      kycFlow &&
      navigationService.navigate(Routes.Onboarding, {
        screen: 'OnboardingKycStartQuestionnaire',
        params: { flowName: kycFlow.name },
      }),
    missingFlow: navigateToKycFlow,
  }
  return {
    /** The user has something to answer, or to wait for, before the next trade. Ask at the press: time alone may end it. */
    isTradingBlocked: () => kycTradingStateSelector(getState()) !== 'active',
    /** Opens what holds the user back. */
    navigateToKycFlow: () => open[kycTradingStateSelector(getState())](),
  }
}
