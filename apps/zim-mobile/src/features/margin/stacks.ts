import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { MarginTradingStackComponent } from './settings/MarginTradingStack'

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
const MarginEligibilityApprovedPanel = lazyScreen(() =>
  import('./eligibility/screens/answerPanels').then(module => module.MarginEligibilityApprovedPanel),
)
const MarginEligibilityRejectedPanel = lazyScreen(() =>
  import('./eligibility/screens/answerPanels').then(module => module.MarginEligibilityRejectedPanel),
)
const NotVerifiedForMarginElibilityPanel = lazyScreen(() =>
  import('./eligibility/screens/answerPanels').then(module => module.NotVerifiedForMarginElibilityPanel),
)
const SubmitMarginEligibilityDeclarationPanel = lazyScreen(() =>
  import('./eligibility/screens/SubmitMarginEligibilityDeclarationPanel').then(
    module => module.SubmitMarginEligibilityDeclarationPanel,
  ),
)
const BuyLimitsPanel = lazyScreen(() =>
  import('./eligibility/screens/BuyLimitsPanel').then(module => module.BuyLimitsPanel),
)
const ClientStatusUpdating = lazyScreen(() =>
  import('./eligibility/screens/ClientStatusUpdating').then(module => module.ClientStatusUpdating),
)
const DisableMarginTrading = lazyScreen(() =>
  import('./settings/screens/DisableMarginTrading').then(module => module.DisableMarginTrading),
)
const StartMarginCertification = lazyScreen(() =>
  import('./settings/screens/StartMarginCertification').then(module => module.StartMarginCertification),
)
const CurrencySelect = lazyScreen(() =>
  import('./settings/screens/CurrencySelect').then(module => module.CurrencySelect),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  // Only the newer rules for margin have settings.
  account: [[Routes.MarginTradingStack, MarginTradingStackComponent, undefined, isSMv2EnabledSelector]],
  root: [
    [Routes.MarginEligibilityApprovedPanel, MarginEligibilityApprovedPanel, PanelLayout],
    [Routes.MarginEligibilityRejectedPanel, MarginEligibilityRejectedPanel, PanelLayout],
    [Routes.NotVerifiedForMarginElibilityPanel, NotVerifiedForMarginElibilityPanel, PanelLayout],
    [Routes.OpenPositionNavigator, OpenPositionScreen, FullScreenLayout],
    [Routes.OpenSinglePositionDetail, OpenPositionTransactionScreen, FullScreenLayout],
    [Routes.OpenSingleBundledPositionDetail, OpenSinglePositionScreen, FullScreenLayout],
    [Routes.OpenPositionsModal, OpenPositionsModal, FullScreenLayout],
    [Routes.OpenPositionsFilterPanel, OpenPositionsFilterPanel, PanelLayout],
    [
      Routes.SubmitMarginEligibilityDeclarationPanel,
      SubmitMarginEligibilityDeclarationPanel,
      FullScreenLayout,
    ],
    [Routes.BuyLimitsPanel, BuyLimitsPanel, PanelLayout],
    [Routes.ClientStatusUpdating, ClientStatusUpdating, PanelLayout],
    [Routes.MarginTradingDisablePanel, DisableMarginTrading, PanelLayout],
    [Routes.MarginTradingStartCertification, StartMarginCertification, PanelLayout],
    [Routes.MarginTradingCurrency, CurrencySelect, FullScreenLayout],
    [Routes.SimpleTooltipPanel, SimpleTooltipPanel, PanelLayout],
  ],
}
