import { CsrfContextId } from '../CsrfContextId'
import { anyPayload, anyQuery, operationsOf, shape } from './operationsOf'
import type { TradeBalance, TradeRecord, TradeVolume } from './tradingRecords'

const operation = operationsOf('trades')
const { PTL } = CsrfContextId

export interface TradesQuery {
  /** Of all kinds unless named: "closed_position". */
  type?: string
  /** Base and quote joined: "XBTUSD". */
  pairs?: readonly string[]
  trades?: boolean
  ledgers?: boolean
  limit?: number
  /** A trade's id or Unix seconds. The trade of that id is part of the reply. */
  start?: string | number
  end?: string | number
  without_count?: boolean
  /** With 'new', replies name assets as people do: "BTC" in place of "XBT". */
  preferred_asset_name?: 'new'
}

export const getTrades = operation('getTrades', 'GET /trades', anyQuery)
export const getTradesBalance = operation('getTradesBalance', 'GET /trades/balance', {
  query: shape<{ pair?: string }>,
  result: shape<TradeBalance>,
})
/** Newest first. */
export const getTradesHistory = operation('getTradesHistory', 'GET /trades/history', {
  query: shape<TradesQuery>,
  result: shape<{ trades: TradeRecord[]; count?: number }>,
  lists: { trades: ['transaction_id', 'pair', 'time'] },
})
export const getTradesHistoryCacheKeys = getTradesHistory.cacheKeys
export const getTradesStats = operation('getTradesStats', 'GET /trades/stats')
/** What the user has traded lately, and the fees that follow from it. */
export const getTradesVolume = operation('getTradesVolume', 'GET /trades/volume', {
  query: shape<{ fee_info?: boolean; pair?: string }>,
  result: shape<TradeVolume[]>,
  lists: { '': ['asset'] },
})

// Trades at a price that the exchange quotes first

export const getPtlAssets = operation('getPtlAssets', 'GET /trades/ptl/assets/list')
export const getPtlQuoteLimits = operation('getPtlQuoteLimits', 'GET /trades/ptl/quotes/limits', anyQuery)
export const getBulkPtlQuoteLimits = operation(
  'getBulkPtlQuoteLimits',
  'GET /trades/ptl/bulk/quotes/limits',
  anyQuery,
)
export const getProspectivePtlQuote = operation(
  'getProspectivePtlQuote',
  'POST /trades/ptl/quotes/prospective',
  { csrf: PTL, ...anyPayload },
)
export const newPtlQuote = operation('newPtlQuote', 'POST /trades/ptl', {
  csrf: PTL,
  ...anyPayload,
})
export const statusPtlQuote = operation('statusPtlQuote', 'GET /trades/ptl/{quote_id}')
export const executePtlQuote = operation('executePtlQuote', 'PUT /trades/ptl/{quote_id}', {
  csrf: PTL,
  ...anyPayload,
})
export const newBulkPtlQuote = operation('newBulkPtlQuote', 'POST /trades/ptl/bulk', {
  csrf: PTL,
  ...anyPayload,
})
export const statusBulkPtlQuote = operation('statusBulkPtlQuote', 'GET /trades/ptl/bulk/{quote_id}')
