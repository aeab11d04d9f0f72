import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

interface FuturesMarketPanelParams {
  instrument: string
  base: string
  quote: string
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.HistoricalFundingRates]: { instrument: string }
    [Routes.FuturesChangeIsolatedMarginPanel]: FuturesMarketPanelParams
    [Routes.FuturesMarketActionSheet]: FuturesMarketPanelParams
    [Routes.FuturesMarketActionSheetInModal]: FuturesMarketPanelParams
    [Routes.FuturesEditPositionPanel]: FuturesMarketPanelParams
  }
}

export const links: readonly Link[] = [{ path: 'goToFutures', to: Routes.FuturesFTUEDeepLink }]
