import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, OverAllLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { BalancesStackComponent } from './BalancesStack'

const LedgerEntryDetail = lazyScreen(() =>
  import('./history/screens/PortfolioAssetLedgerEntryDetailContainer').then(
    m => m.PortfolioAssetLedgerEntryDetailContainer,
  ),
)
const DeepLinkLedgerEntryDetail = lazyScreen(() =>
  import('./history/screens/DeepLinkLedgerEntryDetail').then(m => m.DeepLinkLedgerEntryDetail),
)
const PortfolioFuturesAccountLogEntryPanel = lazyScreen(() =>
  import('./history/screens/PortfolioFuturesAccountLogEntryPanel').then(
    m => m.PortfolioFuturesAccountLogEntryPanel,
  ),
)
const PortfolioHistoryFilters = lazyScreen(() =>
  import('./history/screens/PortfolioHistoryFilters').then(m => m.PortfolioHistoryFilters),
)
const PortfolioHistoryFiltersFuturesPanel = lazyScreen(() =>
  import('./history/screens/PortfolioHistoryFiltersFuturesPanel').then(
    m => m.PortfolioHistoryFiltersFuturesPanel,
  ),
)
const PortfolioHistoryFiltersAsset = lazyScreen(() =>
  import('./history/screens/PortfolioHistoryFiltersAsset').then(m => m.PortfolioHistoryFiltersAsset),
)
const StakedAssetPanel = lazyScreen(() =>
  import('./staking/screens/StakedAssetPanel').then(m => m.StakedAssetPanel),
)
const TransactionItemDetail = lazyScreen(() =>
  import('./staking/screens/TransactionItemDetail').then(m => m.TransactionItemDetail),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Balances, BalancesStackComponent]],
  root: [
    [Routes.LedgerEntryDetail, LedgerEntryDetail, PanelLayout],
    [Routes.FuturesLedgerEntryDetail, PortfolioFuturesAccountLogEntryPanel, PanelLayout],
    [Routes.PortfolioHistoryFilters, PortfolioHistoryFilters, PanelLayout],
    [Routes.PortfolioHistoryFuturesFilters, PortfolioHistoryFiltersFuturesPanel, PanelLayout],
    [Routes.DeepLinkLedgerEntryDetail, DeepLinkLedgerEntryDetail, { ...OverAllLayout, animation: 'none' }],
    [Routes.PortfolioHistoryFiltersAsset, PortfolioHistoryFiltersAsset, FullScreenLayout],
    [Routes.StakedAssetPanel, StakedAssetPanel, PanelLayout],
    [Routes.TransactionItemDetail, TransactionItemDetail, PanelLayout],
  ],
}
