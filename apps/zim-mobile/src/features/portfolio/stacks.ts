import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, OverAllLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { BalancesStackComponent } from './BalancesStack'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Balances, BalancesStackComponent]],
  modal: [
    [Routes.LedgerEntryDetail, placeToCome('Ledger entry'), PanelLayout],
    [Routes.FuturesLedgerEntryDetail, placeToCome('Futures ledger entry'), PanelLayout],
    [Routes.PortfolioHistoryFilters, placeToCome('History filters'), PanelLayout],
    [Routes.PortfolioHistoryFuturesFilters, placeToCome('Futures history filters'), PanelLayout],
    [Routes.StakedAssetPanel, placeToCome('Staked asset'), PanelLayout],
    [Routes.DeepLinkLedgerEntryDetail, placeToCome('Ledger entry'), { ...OverAllLayout, animation: 'none' }],
  ],
  root: [
    [Routes.PortfolioHistoryFiltersAsset, placeToCome('Filter by asset'), FullScreenLayout],
    [Routes.TransactionItemDetail, placeToCome('Pending transaction'), PanelLayout],
  ],
}
