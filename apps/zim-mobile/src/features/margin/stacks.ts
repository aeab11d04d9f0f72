import { placeToCome } from '@veltra/common-components/placeToCome'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

const SimpleTooltipPanel = lazyScreen(() =>
  import('@veltra/common-components/label-with-tooltip/SimpleTooltipPanel').then(
    module => module.SimpleTooltipPanel,
  ),
)
const OpenPositionsModal = lazyScreen(() =>
  import('./openPositions/screens/OpenPositionsModal').then(module => module.OpenPositionsModal),
)
const OpenPositionsFilterPanel = lazyScreen(() =>
  import('./openPositions/screens/OpenPositionsFilterPanel').then(module => module.OpenPositionsFilterPanel),
)
const OpenPositionScreen = lazyScreen(() =>
  import('./positionDetails/screens/OpenPositionScreen').then(module => module.OpenPositionScreen),
)
const OpenSinglePositionScreen = lazyScreen(() =>
  import('./positionDetails/screens/OpenSinglePositionScreen').then(
    module => module.OpenSinglePositionScreen,
  ),
)
const OpenPositionTransactionScreen = lazyScreen(() =>
  import('./positionDetails/screens/OpenPositionTransactionScreen').then(
    module => module.OpenPositionTransactionScreen,
  ),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  modal: [
    [Routes.MarginEligibilityApprovedPanel, placeToCome('Margin approved'), PanelLayout],
    [Routes.MarginEligibilityRejectedPanel, placeToCome('Margin not approved'), PanelLayout],
    [Routes.NotVerifiedForMarginElibilityPanel, placeToCome('Verify for margin'), PanelLayout],
  ],
  root: [
    [Routes.OpenPositionNavigator, OpenPositionScreen, FullScreenLayout],
    [Routes.OpenSinglePositionDetail, OpenPositionTransactionScreen, FullScreenLayout],
    [Routes.OpenSingleBundledPositionDetail, OpenSinglePositionScreen, FullScreenLayout],
    [Routes.OpenPositionsModal, OpenPositionsModal, FullScreenLayout],
    [Routes.OpenPositionsFilterPanel, OpenPositionsFilterPanel, PanelLayout],
    [Routes.SubmitMarginEligibilityDeclarationPanel, placeToCome('Margin declaration'), FullScreenLayout],
    [Routes.BuyLimitsPanel, placeToCome('Buy limits'), PanelLayout],
    [Routes.ClientStatusUpdating, placeToCome('Status is updating'), PanelLayout],
    [Routes.SimpleTooltipPanel, SimpleTooltipPanel, PanelLayout],
  ],
}
