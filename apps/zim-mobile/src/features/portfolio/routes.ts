import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.Balances]: { screen: Routes } | undefined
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
