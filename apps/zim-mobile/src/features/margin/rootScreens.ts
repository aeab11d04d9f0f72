import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const SimpleTooltipPanel = lazyScreen(() =>
  import('@veltra/common-components/label-with-tooltip/SimpleTooltipPanel').then(
    module => module.SimpleTooltipPanel,
  ),
)

/** Opened by name from anywhere, above the screen that the user sees. */
export const marginRootScreens: readonly StackScreen[] = [
  [Routes.OpenPositionNavigator, placeToCome('Position'), FullScreenLayout],
  [Routes.OpenSinglePositionDetail, placeToCome('Position'), FullScreenLayout],
  [Routes.OpenSingleBundledPositionDetail, placeToCome('Position'), FullScreenLayout],
  [Routes.OpenPositionsModal, placeToCome('Positions'), FullScreenLayout],
  [Routes.OpenPositionsFilterPanel, placeToCome('Filter positions'), PanelLayout],
  [Routes.PositionActionSheet, placeToCome('Position'), PanelLayout],
  [Routes.HistoricalPositionDetailModal, placeToCome('Closed position'), FullScreenLayout],
  [Routes.SubmitMarginEligibilityDeclarationPanel, placeToCome('Margin declaration'), FullScreenLayout],
  [Routes.BuyLimitsPanel, placeToCome('Buy limits'), PanelLayout],
  [Routes.ClientStatusUpdating, placeToCome('Status is updating'), PanelLayout],
  [Routes.SimpleTooltipPanel, SimpleTooltipPanel, PanelLayout],
]
