import type { FuturesMarketPanelParams } from '@veltra/market-data/routes'
import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

/** Whether the flow that a panel leads to may take the place of the introduction to futures. */
type PromptParams = { replaceCurrentScreen?: boolean } | undefined

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.FuturesFTUE]: { screen: Routes.FuturesLearnMore } | undefined
    [Routes.HistoricalFundingRates]: { instrument: string }
    [Routes.FuturesChangeIsolatedMarginPanel]: FuturesMarketPanelParams
    [Routes.FuturesEditPositionPanel]: FuturesMarketPanelParams
    [Routes.FuturesDepositFundsPanel]: PromptParams
    [Routes.FuturesTransferFundsPanel]: PromptParams
  }
}

export const links = [link('goToFutures', Routes.FuturesFTUEDeepLink)]
