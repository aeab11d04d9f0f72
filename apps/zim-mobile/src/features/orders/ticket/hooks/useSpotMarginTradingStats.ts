import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import { getSpotMarginTradingStats, type TradingStatsQuery } from '@veltra/api/operations/margin'
import { queryOf } from '@veltra/api/queryOf'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'

const POLL_MS = 5000

/** What the exchange says that an order would do to the user's account, kept up to date. */
export const useSpotMarginTradingStats = (query: TradingStatsQuery, { enabled = true } = {}) => {
  const isEnabled = useSelector(isSMv2EnabledSelector) && enabled
  const { data, ...state } = useQuery({
    ...queryOf(getSpotMarginTradingStats, { query }),
    refetchInterval: POLL_MS,
    placeholderData: keepPreviousData,
    enabled: isEnabled,
  })
  return { ...state, spotMarginTradingStats: data }
}
