import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import type { RootState } from '@veltra/framework/state'
import { AutoEarnOnboardingStack } from './auto-earn/AutoEarnOnboardingStack'
import {
  AutoEarnActivateScreen,
  AutoEarnPausePanel,
  AutoEarnSettingsScreen,
} from './auto-earn/autoEarnScreens'
import './staking/stakingScreens'

const StakingStackComponent = lazyScreen(() =>
  import('./staking/StakingStack').then(m => m.StakingStackComponent),
)
const StakingNextRewardPanel = lazyScreen(() =>
  import('./staking/screens/StakingNextRewardPanel').then(m => m.StakingNextRewardPanel),
)
const NotOwnedAssetPanel = lazyScreen(() =>
  import('./staking/screens/NotOwnedAssetPanel').then(m => m.NotOwnedAssetPanel),
)

const isAutoEarnOfferedSelector = (state: RootState) =>
  isAuthenticatedSelector(state) && autoEarnEnabledSelector(state)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.AutoEarnSettings, AutoEarnSettingsScreen, undefined, isAutoEarnOfferedSelector]],
  root: [
    [Routes.Staking, StakingStackComponent, FullScreenLayout],
    [Routes.AutoEarnOnboarding, AutoEarnOnboardingStack],
    [Routes.AutoEarnLearnMore, AutoEarnActivateScreen],
    [Routes.AutoEarnPausePanel, AutoEarnPausePanel, PanelLayout],
    [Routes.NotOwnedAssetPanel, NotOwnedAssetPanel, PanelLayout],
    [Routes.StakingNextReward, StakingNextRewardPanel, PanelLayout],
  ],
}
