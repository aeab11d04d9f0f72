import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack, type StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

const FundingStackComponent = createStack(Routes.Funding, [
  [Routes.CurrencySearch, placeToCome('Deposit and withdraw')],
  [Routes.FundNewVerifiedAccount, placeToCome('Your first deposit')],
])

/** Opened by name from anywhere, above the screen that the user sees. */
export const fundingRootScreens: readonly StackScreen[] = [
  [Routes.Funding, FundingStackComponent, FullScreenLayout],
  [Routes.Transfer, placeToCome('Transfer'), FullScreenLayout],
  [Routes.PlaidFundYourAccount, placeToCome('Fund your account'), FullScreenLayout],
  [Routes.FundingSupportPanel, placeToCome('Help with funding'), PanelLayout],
  [Routes.GlsBlockInfoPanel, placeToCome('Settings lock'), PanelLayout],
]
