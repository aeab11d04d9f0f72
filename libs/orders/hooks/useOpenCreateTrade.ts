import { useStore } from 'react-redux'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { takeNextStep } from '@veltra/navigation/nextStep'
import { useKycTradeNavigation } from '@veltra/onboarding/useKycTradeNavigation'
import { openCreateTrade } from './openCreateTrade'

/** Opens the order form over the market that the user traded last, or what has to be done before the next trade. */
export const useOpenCreateTrade = () => {
  const store = useStore<RootState, Action>()
  const { isTradingBlocked, navigateToKycFlow } = useKycTradeNavigation()
  return {
    onOpenCreateTrade: () => {
      // The tab bar is no screen that could be in front.
      if (isTradingBlocked()) takeNextStep(navigateToKycFlow)
      else void openCreateTrade(store)
    },
  }
}
