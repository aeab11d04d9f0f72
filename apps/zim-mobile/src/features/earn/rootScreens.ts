import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack, type StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

const StakingStackComponent = createStack(Routes.Staking, [
  [Routes.StakingSelectCurrency, placeToCome('Earn')],
])

/** Opened by name from anywhere, above the screen that the user sees. */
export const earnRootScreens: readonly StackScreen[] = [
  [Routes.Staking, StakingStackComponent, FullScreenLayout],
  [Routes.AutoEarnOnboarding, placeToCome('Auto earn')],
  [Routes.AutoEarnLearnMore, placeToCome('Auto earn')],
  [Routes.AutoEarnPausePanel, placeToCome('Pause auto earn'), PanelLayout],
  [Routes.NotOwnedAssetPanel, placeToCome('Get the asset first'), PanelLayout],
  [Routes.StakingAdditionalVerificationPanel, placeToCome('Verify for earning'), PanelLayout],
]
