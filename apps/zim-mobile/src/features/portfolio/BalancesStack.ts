import { authenticatedSelector } from '@veltra/authentication/auth'
import { createStack, type StackScreen } from '@veltra/navigation/createStack'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const PAGES: readonly StackScreen[] = [
  [
    Routes.PortfolioAsset,
    lazyScreen(() => import('./asset/screens/PortfolioAssetScreen').then(m => m.PortfolioAssetScreen)),
  ],
  [
    Routes.PortfolioHistory,
    lazyScreen(() => import('./history/screens/PortfolioHistoryScreen').then(m => m.PortfolioHistoryScreen)),
  ],
  [
    Routes.PortfolioAssetOpenOrders,
    lazyScreen(() => import('./margin/screens/OpenOrdersScreen').then(m => m.OpenOrdersScreen)),
  ],
  [
    Routes.PortfolioOpenPositions,
    lazyScreen(() => import('./margin/screens/OpenPositionsScreen').then(m => m.OpenPositionsScreen)),
  ],
  [
    Routes.PortfolioClosedPositions,
    lazyScreen(() => import('./margin/screens/ClosedPositionsScreen').then(m => m.ClosedPositionsScreen)),
  ],
  [Routes.PortfolioSpot, lazyScreen(() => import('./spot/screens/PortfolioSpot').then(m => m.PortfolioSpot))],
  [
    Routes.PortfolioStaking,
    lazyScreen(() => import('./staking/screens/PortfolioStaking').then(m => m.PortfolioStaking)),
  ],
  [
    Routes.PortfolioMargin,
    lazyScreen(() => import('./margin/screens/PortfolioMargin').then(m => m.PortfolioMargin)),
  ],
  [
    Routes.PortfolioFutures,
    lazyScreen(() => import('./futures/screens/PortfolioFuturesScreen').then(m => m.PortfolioFuturesScreen)),
  ],
]

export const BalancesStackComponent = createStack(Routes.Balances, [
  [Routes.Balances, lazyScreen(() => import('./main/screens/BalancesScreen').then(m => m.BalancesScreen))],
  // They have nothing to show without an account, and close when its session ends.
  ...PAGES.map(([name, page]): StackScreen => [name, page, undefined, authenticatedSelector]),
])
