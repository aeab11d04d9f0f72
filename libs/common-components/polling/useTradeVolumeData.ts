import { DEFAULT_ASSET_PAIR_ID, fetch } from '@veltra/api/apiSlice/actions/tradeVolume'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useDataFetching, type DataFetchingOptions } from './useDataFetching'

const isLoading = createLoadingSelector(fetch)

/** Keeps up to date what the user pays in fees on a market, while the screen is focused. */
export const useTradeVolumeData = (
  pair: string = DEFAULT_ASSET_PAIR_ID,
  options: Pick<DataFetchingOptions, 'isActive' | 'forceInitFetch'> = {},
) => {
  const load = () => fetch(pair)
  return useDataFetching({
    ...options,
    fetch: load,
    poll: load,
    needsRefreshKey: 'tradeVolume',
    needsRefreshDeps: pair,
    loadingSelector: isLoading,
    requiresAuth: true,
  })
}

/** Whether the fees of a market, by the id of its pair, are known. */
export const isTradeVolumeAvailableForPairSelector = (state: RootState, { ticker }: { ticker: string }) =>
  ticker in (takerFeesSelector(state) ?? {}) || ticker in (makerFeesSelector(state) ?? {})
