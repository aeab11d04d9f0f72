import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.CurrencySearch, placeToCome('Deposit and withdraw')],
    [Routes.FundNewVerifiedAccount, placeToCome('Your first deposit')],
  ],
  modal: [[Routes.FundingInfoPanel, placeToCome('Funding'), PanelLayout]],
  root: [[Routes.Transfer, placeToCome('Transfer'), FullScreenLayout]],
}
