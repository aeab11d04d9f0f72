import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links = [
  link('goToTrades', Routes.Trades),
  link('goToFilledOrder/:orderId', Routes.DeepLinkHistoricalOrderDetail, { isPrivate: true, isPanel: true }),
]
