import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links: readonly Link[] = [
  { path: 'goToTrades', to: Routes.Trades },
  { path: 'goToFilledOrder/:orderId', to: Routes.DeepLinkHistoricalOrderDetail, isPrivate: true },
]
