import { TradeBalancesActions } from '@veltra/api/apiSlice'
import { createLoadingSelector } from '@veltra/framework/loading'
import { useDataFetching } from './useDataFetching'

const isLoading = createLoadingSelector(TradeBalancesActions.fetch)

/** Keeps the margin account, valued in an asset, up to date while the screen is focused. Uses of one context poll once. */
export const useTradeBalanceData = (
  context: 'order-form' | 'portfolio' | 'portfolio-margin' | 'margin-summary',
  asset: string,
) =>
  useDataFetching({
    fetch: () => TradeBalancesActions.fetch(asset),
    poll: () => TradeBalancesActions.fetchDirect(asset),
    pollKey: `${context}-trade-balance`,
    needsRefreshKey: 'tradeBalances',
    needsRefreshDeps: asset,
    loadingSelector: isLoading,
    requiresAuth: true,
    forceInitFetch: true,
  })
