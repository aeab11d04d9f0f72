import type { AccountLogEntry } from '@veltra/futures/history/state'
import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

interface OfAsset {
  assetId: string
}

/** The history of one asset, when there is one, is filtered by type alone. */
type HistoryFiltersParams = { assetName?: string } | undefined

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Balances]: { screen: Routes } | undefined
    [Routes.PortfolioAsset]: OfAsset & { isFiat?: boolean }
    [Routes.PortfolioHistory]: { assetId?: string; defaultTab?: 'spot' | 'futures' } | undefined
    [Routes.PortfolioAssetOpenOrders]: OfAsset
    [Routes.PortfolioOpenPositions]: Partial<OfAsset> | undefined
    [Routes.PortfolioHistoryFilters]: HistoryFiltersParams
    [Routes.PortfolioHistoryFuturesFilters]: HistoryFiltersParams
    [Routes.PortfolioHistoryFiltersAsset]: HistoryFiltersParams
    [Routes.StakedAssetPanel]: { strategyId: string }
    [Routes.TransactionItemDetail]: { strategyId: string; id: string }
    [Routes.FuturesLedgerEntryDetail]: AccountLogEntry
    [Routes.LedgerEntryDetail]: OfAsset & { ledgerId: string; type: string }
    [Routes.DeepLinkLedgerEntryDetail]: { refId: string }
  }
}

export const links: readonly Link[] = [
  { path: 'goToBalances', to: Routes.Balances, tab: Routes.Balances },
  { path: 'goToBalances/spot', to: Routes.PortfolioSpot, isPrivate: true },
  { path: 'goToBalances/margin', to: Routes.PortfolioMargin, isPrivate: true },
  { path: 'goToBalances/futures', to: Routes.PortfolioFutures, isPrivate: true },
  { path: 'goToBalances/earn', to: Routes.PortfolioStaking, isPrivate: true },
  { path: 'goToPortfolioHistory/:refId', to: Routes.DeepLinkLedgerEntryDetail, isPrivate: true },
]
