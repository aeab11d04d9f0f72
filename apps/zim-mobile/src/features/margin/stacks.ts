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

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  modal: [
    [Routes.MarginEligibilityApprovedPanel, placeToCome('Margin approved'), PanelLayout],
    [Routes.MarginEligibilityRejectedPanel, placeToCome('Margin not approved'), PanelLayout],
    [Routes.NotVerifiedForMarginElibilityPanel, placeToCome('Verify for margin'), PanelLayout],
  ],
  root: [
    [Routes.OpenPositionNavigator, placeToCome('Position'), FullScreenLayout],
    [Routes.OpenSinglePositionDetail, placeToCome('Position'), FullScreenLayout],
    [Routes.OpenSingleBundledPositionDetail, placeToCome('Position'), FullScreenLayout],
    [Routes.OpenPositionsModal, OpenPositionsModal, FullScreenLayout],
    [Routes.OpenPositionsFilterPanel, OpenPositionsFilterPanel, PanelLayout],
    [Routes.SubmitMarginEligibilityDeclarationPanel, placeToCome('Margin declaration'), FullScreenLayout],
    [Routes.BuyLimitsPanel, placeToCome('Buy limits'), PanelLayout],
    [Routes.ClientStatusUpdating, placeToCome('Status is updating'), PanelLayout],
    [Routes.SimpleTooltipPanel, SimpleTooltipPanel, PanelLayout],
  ],
}
