import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useKycTradeNavigation } from '@veltra/onboarding/useKycTradeNavigation'
import { isAccreditedInvestorSelector } from '@veltra/user-account/identity'
import {
  isStakeRestrictedSelector,
  isStakingButtonsAvailableSelector,
  isStakingKnownUnavailableSelector,
  maySkipStakingVerificationSelector,
} from './availability'

/** Who still has to be verified sees the button too: it leads to the verification. */
const isVisibleSelector = (state: RootState) =>
  !isStakeRestrictedSelector(state) &&
  !isAccreditedInvestorSelector(state) &&
  (!maySkipStakingVerificationSelector(state) || isStakingButtonsAvailableSelector(state))

/** The way into earning, wherever it is offered. */
export const useStakingButton = () => {
  const { navigate } = useNavigation()
  const { isTradingBlocked, navigateToKycFlow } = useKycTradeNavigation()
  const mustVerify = useSelectorWhenFocused(isStakingKnownUnavailableSelector)
  return {
    isVisible: useSelectorWhenFocused(isVisibleSelector),
    onPress: () => {
      if (isTradingBlocked()) navigateToKycFlow()
      else navigate(mustVerify ? Routes.StakingAdditionalVerificationPanel : Routes.Staking)
    },
  }
}
