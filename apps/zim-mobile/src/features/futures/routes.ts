import type { FuturesMarketPanelParams } from '@veltra/market-data/routes'
import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.HistoricalFundingRates]: { instrument: string }
    [Routes.FuturesChangeIsolatedMarginPanel]: FuturesMarketPanelParams
    [Routes.FuturesEditPositionPanel]: FuturesMarketPanelParams
  }
}

export const links: readonly Link[] = [{ path: 'goToFutures', to: Routes.FuturesFTUEDeepLink }]
