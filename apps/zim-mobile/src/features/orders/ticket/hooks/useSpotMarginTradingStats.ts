import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import type { OrderType } from '@veltra/api/enumerations'
import {
  getSpotMarginTradingStats,
  type TradingStats,
  type TradingStatsQuery,
} from '@veltra/api/operations/margin'
import { queryOf } from '@veltra/api/queryOf'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'

const POLL_MS = 5000

/** The exchange works out what a purchase or a sale does. Settling a position is neither. */
const withoutProjection = (stats?: TradingStats): TradingStats | undefined =>
  stats && { ...stats, proj_leverage: undefined, proj_equity_status: undefined }

/** What the exchange says that an order would do to the user's account, kept up to date. */
export const useSpotMarginTradingStats = (
  orderType: OrderType,
  query: TradingStatsQuery,
  { enabled = true } = {},
) => {
  const isEnabled = useSelector(isSMv2EnabledSelector) && enabled
  const { data, ...state } = useQuery({
    ...queryOf(getSpotMarginTradingStats, { query }),
    refetchInterval: POLL_MS,
    placeholderData: keepPreviousData,
    enabled: isEnabled,
  })
  return {
    ...state,
    spotMarginTradingStats: orderType === 'settle-position' ? withoutProjection(data) : data,
  }
}
