import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { CardLayout, FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const FuturesGetStarted = lazyScreen(() =>
  import('./firstTime/screens/FuturesGetStartedScreen').then(m => m.FuturesGetStartedScreen),
)
const FuturesLearnMore = lazyScreen(() =>
  import('./firstTime/screens/FuturesLearnMoreScreen').then(m => m.FuturesLearnMoreScreen),
)
const FutureFTUEDeepLink = lazyScreen(() =>
  import('./firstTime/screens/FutureFTUEDeepLink').then(m => m.FutureFTUEDeepLink),
)
const FuturesAcceptTermsAndConditionsPanel = lazyScreen(() =>
  import('./firstTime/screens/FuturesAcceptTermsAndConditionsPanel').then(
    m => m.FuturesAcceptTermsAndConditionsPanel,
  ),
)
const FuturesDepositFundsPanel = lazyScreen(() =>
  import('./firstTime/screens/FuturesDepositFundsPanel').then(m => m.FuturesDepositFundsPanel),
)
const FuturesTransferFundsPanel = lazyScreen(() =>
  import('./firstTime/screens/FuturesTransferFundsPanel').then(m => m.FuturesTransferFundsPanel),
)
const FuturesRestrictedPanel = lazyScreen(() =>
  import('./firstTime/screens/FuturesRestrictedPanel').then(m => m.FuturesRestrictedPanel),
)
const HistoricalFundingRates = lazyScreen(() =>
  import('./fundingRates/screens/HistoricalFundingRatesScreen').then(m => m.HistoricalFundingRatesScreen),
)
const FuturesChangeIsolatedMargin = lazyScreen(() =>
  import('./position/screens/FuturesChangeIsolatedMargin').then(m => m.FuturesChangeIsolatedMargin),
)
const FuturesEditPosition = lazyScreen(() =>
  import('./position/screens/FuturesEditPosition').then(m => m.FuturesEditPosition),
)
const FuturesMarketMenu = lazyScreen(() =>
  import('./menu/screens/FuturesMarketMenu').then(m => m.FuturesMarketMenu),
)
const FuturesHistoricalOrderDetailModal = lazyScreen(() =>
  import('./history/screens/FuturesHistoricalOrderDetailModal').then(
    m => m.FuturesHistoricalOrderDetailModal,
  ),
)

const FuturesFTUEStack = createStack(Routes.FuturesFTUE, [
  [Routes.FuturesGetStarted, FuturesGetStarted],
  [Routes.FuturesLearnMore, FuturesLearnMore],
  [Routes.FuturesFTUEDeepLink, FutureFTUEDeepLink, { animation: 'fade' }],
])

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  root: [
    [Routes.FuturesFTUE, FuturesFTUEStack, FullScreenLayout],
    [Routes.FuturesAcceptTermsAndConditionsPanel, FuturesAcceptTermsAndConditionsPanel, PanelLayout],
    [Routes.FuturesDepositFundsPanel, FuturesDepositFundsPanel, PanelLayout],
    [Routes.FuturesTransferFundsPanel, FuturesTransferFundsPanel, PanelLayout],
    [Routes.FuturesRestrictedPanel, FuturesRestrictedPanel, PanelLayout],
    [Routes.HistoricalFundingRates, HistoricalFundingRates, CardLayout],
    [Routes.FuturesChangeIsolatedMarginPanel, FuturesChangeIsolatedMargin, PanelLayout],
    [Routes.FuturesEditPositionPanel, FuturesEditPosition, PanelLayout],
    [Routes.FuturesMarketActionSheet, FuturesMarketMenu, PanelLayout],
    [Routes.FuturesMarketActionSheetInModal, FuturesMarketMenu, PanelLayout],
    [Routes.FuturesHistoricalOrderDetailModal, FuturesHistoricalOrderDetailModal, FullScreenLayout],
  ],
}
