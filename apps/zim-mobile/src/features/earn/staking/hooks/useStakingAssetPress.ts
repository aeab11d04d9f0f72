import { useStore } from 'react-redux'
import { nativeOnboardingEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import { getStakingParams, getStakingFlowInitialRouteName } from '@veltra/earn/stakingFlow'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import type { StrategyAssetData } from '../assets/getStakingAssets'

/** The row has shown the press by then. */
const PRESS_SHOWN_AFTER_MS = 50

/** Who is verified only in part can stake, and not opt in. */
const mustVerify = (state: RootState, { strategy }: StrategyAssetData) =>
  nativeOnboardingEnabledSelector(state) && isStarterTierSelector(state) && !isStrategyOnChain(strategy)

/** Leads from an asset to what comes next for it. */
export const useStakingAssetPress = () => {
  const { getState } = useStore<RootState>()
  const { isInFront, navigate } = useNavigation()
  return useConstCallback((entry: StrategyAssetData) => {
    const state = getState()
    const { asset } = entry.strategy
    if (!entry.balance) {
      trackEvent('Staking List Not Owned Pressed', { asset })
      setTimeout(() => {
        if (isInFront()) navigate(Routes.NotOwnedAssetPanel, { assetId: asset })
      }, PRESS_SHOWN_AFTER_MS)
      return
    }
    if (mustVerify(state, entry)) {
      navigate(Routes.StakingAdditionalVerificationPanel, { isOffChain: true })
      return
    }
    const params = getStakingParams(state, asset)
    navigate(getStakingFlowInitialRouteName(state, params), params)
  })
}
