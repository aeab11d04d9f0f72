import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { CardLayout, FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

const FuturesFTUEStack = createStack(Routes.FuturesFTUE, [
  [Routes.FuturesGetStarted, placeToCome('Futures')],
  [Routes.FuturesLearnMore, placeToCome('About futures')],
  [Routes.FuturesFTUEDeepLink, placeToCome('Futures')],
])

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  modal: [
    [Routes.HistoricalFundingRates, placeToCome('Funding rates'), CardLayout],
    [Routes.FuturesChangeIsolatedMarginPanel, placeToCome('Isolated margin'), PanelLayout],
  ],
  root: [
    [Routes.FuturesFTUE, FuturesFTUEStack, FullScreenLayout],
    [Routes.FuturesAcceptTermsAndConditionsPanel, placeToCome('Futures terms'), PanelLayout],
    [Routes.FuturesDepositFundsPanel, placeToCome('Deposit for futures'), PanelLayout],
    [Routes.FuturesTransferFundsPanel, placeToCome('Transfer for futures'), PanelLayout],
    [Routes.FuturesRestrictedPanel, placeToCome('Futures are restricted'), PanelLayout],
    [Routes.FuturesEditPositionPanel, placeToCome('Edit position'), FullScreenLayout],
    [Routes.FuturesMarketActionSheet, placeToCome('Futures market'), PanelLayout],
    [Routes.FuturesMarketActionSheetInModal, placeToCome('Futures market'), PanelLayout],
    [Routes.FuturesHistoricalOrderDetailModal, placeToCome('Futures order'), FullScreenLayout],
  ],
}
