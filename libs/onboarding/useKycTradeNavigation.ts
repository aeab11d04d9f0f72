import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showDialog } from '@veltra/platform/dialogs'
import { getKycFlows } from './state/kycFlowActions'
import { ukFinPromFlowSelector } from './state/kycFlowSelectors'
import { kycTradingStateSelector, type KycTradingState } from './ukFinProm/tradingState'
import { useStartKycFlowNavigation } from './useStartKycFlowNavigation'

/** For whoever lets the user trade. */
export const useKycTradeNavigation = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { dispatch, getState } = useStore<RootState>()
  const kycFlow = useSelector(ukFinPromFlowSelector)
  const { navigateToKycFlow } = useStartKycFlowNavigation({ kycFlow })

  const open: Record<KycTradingState, () => void> = {
    active: () => undefined,
    coolOff: () => navigate('OnboardingKycInfoPanel'),
    locked: () =>
      kycFlow &&
      navigate(Routes.Onboarding, {
        screen: 'OnboardingKycStartQuestionnaire',
        params: { flowName: kycFlow.name },
      }),
    missingFlow: navigateToKycFlow,
    // The next press finds the answer.
    unknown: () => {
      dispatch(getKycFlows())
      void showDialog({
        title: t('ONBOARDING.KYC_FLOW.UKFINPROM_UNKNOWN.TITLE'),
        message: t('ONBOARDING.KYC_FLOW.UKFINPROM_UNKNOWN.MESSAGE'),
      })
    },
  }
  return {
    /** The user has something to answer, or to wait for, before the next trade. Ask at the press: time alone may end it. */
    isTradingBlocked: () => kycTradingStateSelector(getState()) !== 'active',
    /** Opens what holds the user back. */
    navigateToKycFlow: () => open[kycTradingStateSelector(getState())](),
  }
}
