import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getTradesHistory, getTradesHistoryCacheKeys } from '@veltra/api/operations/trades'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { setTradesHistoryByAssetPair } from '@veltra/orders/trades/actions'
import { addBaseAndQuoteToTrades } from '@veltra/orders/trades/transforms'
import { device } from '@veltra/platform/device'

const LIMIT = device.isLowEnd ? 100 : 500

type Options = { base: string; quote: string; enabled: boolean }

/** Keeps the user's trades of a pair in the store, for the chart to show. */
export const useChartHistoricTrades = ({ base, quote, enabled }: Options) => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const assetPair = base + quote
  const pairs = [assetPair]
  const { data: trades = EMPTY_ARRAY } = useQuery({
    queryKey: getTradesHistoryCacheKeys({ query: { pairs } }),
    queryFn: async () => {
      const { data } = await getTradesHistory({ query: { limit: LIMIT, pairs, without_count: true } })
      return data.result?.trades ?? EMPTY_ARRAY
    },
    // The same trades are the same list, so that the chart doesn't draw them anew.
    select: addBaseAndQuoteToTrades,
    enabled: isSignedIn && enabled,
  })

  useEffect(() => {
    if (enabled) dispatch(setTradesHistoryByAssetPair(assetPair, trades))
  }, [dispatch, enabled, assetPair, trades])
}
