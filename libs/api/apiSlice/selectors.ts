import type { RootState } from '@veltra/framework/state'

export const tickersHasBeenInitialized = ({ api }: RootState) => api.tickersHasBeenInitialized
export const portfolioSummaryHasBeenInitialized = ({ api }: RootState) =>
  api.portfolioSummaryHasBeenInitialized
export const portfolioDetailHasBeenInitialized = ({ api }: RootState) => api.portfolioDetailHasBeenInitialized

export const apiOverrideSelector = ({ api }: RootState) => api.override
export const apiOverrideEnabledSelector = ({ api }: RootState) => api.override.enabled

/** What the feed has told of each market, by the common names of its assets: "BTC/USD". */
export const assetPairsInfoSelector = ({ api }: RootState) => api.assetPairsInfo
export const recentTradesSelector = ({ api }: RootState) => api.recentTrades

/** Null until they have loaded. */
export const spotOpenOrdersSelector = ({ api }: RootState) => api.openOrders
export const openOrdersWebSocketsHaveLoadedSelector = ({ api }: RootState) =>
  api.openOrdersWebSocketsHaveLoaded
export const orderCreatingSelector = ({ api }: RootState) => api.orderCreating
export const orderValidatingSelector = ({ api }: RootState) => api.orderValidating

/** Null until they have loaded. */
export const fiatBalancesSelector = ({ api }: RootState) => api.fiatBalances
export const cryptoBalancesSelector = ({ api }: RootState) => api.cryptoBalances
export const tradeBalancesSelector = ({ api }: RootState) => api.tradeBalances
export const balancesLoadingSelector = ({ api }: RootState) => api.balancesLoading
export const balancesErrorSelector = ({ api }: RootState) => api.balancesError
export const balancesWebSocketsHaveLoadedSelector = ({ api }: RootState) => api.balancesWebSocketsHaveLoaded

/** Null until it has loaded, and so are the fees. */
export const tradeVolumeSelector = ({ api }: RootState) => api.tradeVolume
export const takerFeesSelector = ({ api }: RootState) => api.tradeVolume?.fees ?? null
export const makerFeesSelector = ({ api }: RootState) => api.tradeVolume?.fees_maker ?? null
