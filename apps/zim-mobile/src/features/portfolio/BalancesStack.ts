import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import { Routes } from '@veltra/navigation/Routes'

export const BalancesStackComponent = createStack(Routes.Balances, [
  [Routes.Balances, placeToCome('Balances')],
  [Routes.PortfolioAsset, placeToCome('Asset')],
  [Routes.PortfolioHistory, placeToCome('History')],
  [Routes.PortfolioAssetOpenOrders, placeToCome('Open orders')],
  [Routes.PortfolioOpenPositions, placeToCome('Open positions')],
  [Routes.PortfolioClosedPositions, placeToCome('Closed positions')],
  [Routes.PortfolioSpot, placeToCome('Spot')],
  [Routes.PortfolioStaking, placeToCome('Earn')],
  [Routes.PortfolioMargin, placeToCome('Margin')],
  [Routes.PortfolioFutures, placeToCome('Futures')],
])
