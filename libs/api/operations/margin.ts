import type { OrderSide } from '../enumerations'
import { anyPayload, anyQuery, operationsOf, shape } from './operationsOf'

const operation = operationsOf('margin')

export interface MarginFlags {
  ecp_status?: string
  margin_account?: boolean
  margin_eligible?: boolean
  margin_enabled?: boolean
  margin_restricted?: boolean
  margin_withdrawal_eligible?: boolean
  /** The asset in which margin is counted. */
  ref_currency?: string
  smv2_enabled?: boolean
  tier?: number | string
}

/** The order that the statistics are to take as placed. */
export interface TradingStatsQuery {
  /** Base and quote with a slash. */
  market: string
  transaction_type: OrderSide
  /** Decimal texts. */
  transaction_price?: string
  transaction_qty?: string
}

/** What the account could trade, and how it would stand after the order. Amounts are decimal texts. */
export interface TradingStats {
  cash_balance?: string
  cash_balance_quote?: string
  cash_trading_power?: string
  cash_trading_power_quote?: string
  margin_trading_power?: string
  margin_trading_power_quote?: string
  /** The margin that is still free. */
  cat?: string
  ref_currency?: string
  borrow_rate?: string
  leverage?: string
  equity_status?: string
  proj_leverage?: string
  proj_equity_status?: string
}

export const getSpotMarginFlags = operation('getSpotMarginFlags', 'GET /margin/flags', {
  result: shape<MarginFlags>,
})
export const updateSpotMarginFlags = operation('updateSpotMarginFlags', 'PUT /margin/flags', {
  /** Without a currency, the chosen one stays. */
  payload: shape<{ margin_enabled: boolean; ref_currency: string | null }>,
})
export const updateSpotMarginFlagsAdmin = operation(
  'updateSpotMarginFlagsAdmin',
  'PUT /margin/flags-admin',
  anyPayload,
)
export const setSpotMarginLotAllocationMethod = operation(
  'setSpotMarginLotAllocationMethod',
  'PUT /margin/lot-allocation-method',
  anyPayload,
)
export const getSpotMarginRefCurrencies = operation('getSpotMarginRefCurrencies', 'GET /margin/currencies', {
  result: shape<{ allowed_currencies?: string[] }>,
})
export const getSpotMarginPnL = operation('getSpotMarginPnL', 'GET /margin/pnl', anyQuery)
export const getSpotMarginStats = operation('getSpotMarginStats', 'GET /margin/stats')
export const getSpotMarginTradingStats = operation('getSpotMarginTradingStats', 'GET /margin/stats/trading', {
  query: shape<TradingStatsQuery>,
  result: shape<TradingStats>,
})
export const getSpotMarginTradingStatsCacheKeys = getSpotMarginTradingStats.cacheKeys
export const getSpotMarginWithdrawStats = operation(
  'getSpotMarginWithdrawStats',
  'GET /margin/stats/withdraw',
  anyQuery,
)
