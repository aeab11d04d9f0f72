import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import {
  getSpotMarginTradingStats,
  getSpotMarginTradingStatsCacheKeys,
  type TradingStatsQuery,
} from '@veltra/api/operations/margin'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { useRegularValue } from './useRegularValue'

const POLL_MS = 5000
/** Between requests for an order that changes while the user types or the market moves. */
const PAUSE_MS = 1000

/** What the exchange says that an order would do to the user's account, kept up to date. */
export const useSpotMarginTradingStats = (order: TradingStatsQuery, { enabled = true } = {}) => {
  const query = useRegularValue(order, PAUSE_MS)
  const isEnabled = useSelector(isSMv2EnabledSelector) && enabled
  const { data, ...state } = useQuery({
    queryKey: getSpotMarginTradingStatsCacheKeys({ query }),
    queryFn: async ({ signal }) => (await getSpotMarginTradingStats({ query, options: { signal } })).data,
    refetchInterval: POLL_MS,
    placeholderData: keepPreviousData,
    enabled: isEnabled,
  })
  return { ...state, spotMarginTradingStats: data?.result }
}
