import type { AccountLogEntry } from '@veltra/futures/history/state'
import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

interface OfAsset {
  assetId: string
}

/** The history of one asset, when there is one, is filtered by type alone. */
type HistoryFiltersParams = { assetName?: string } | undefined

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Balances]: { screen: Routes } | undefined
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

export const links = [
  link('goToBalances', Routes.Balances, { tab: Routes.Balances }),
  link('goToBalances/spot', Routes.PortfolioSpot, { isPrivate: true }),
  link('goToBalances/margin', Routes.PortfolioMargin, { isPrivate: true }),
  link('goToBalances/futures', Routes.PortfolioFutures, { isPrivate: true }),
  link('goToBalances/earn', Routes.PortfolioStaking, { isPrivate: true }),
  link('goToPortfolioHistory/:refId', Routes.DeepLinkLedgerEntryDetail, { isPrivate: true, isPanel: true }),
]
