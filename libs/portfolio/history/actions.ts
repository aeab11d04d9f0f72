import type { BalanceHistory } from '@veltra/api/operations/accountRecords'
import type { ApiErrorCode } from '@veltra/api/errorCodes/ApiErrorCode'
import { createAction } from '@veltra/framework/createAction'
import type { IntervalKey } from './ranges'

/** What a chart shows: one asset, or all that a category covers. */
export interface ChartContext {
  assetName?: string
  assetCategory?: string
}

/** The answer of the exchange, with what was asked for. */
export interface HistoricalBalances extends BalanceHistory {
  readonly quote?: string
  readonly intervalKey?: IntervalKey
}

export interface HistoryRequest {
  intervalKey: IntervalKey
  asset?: string
  assetCategory?: string
  quote: string
  selectedAssetCategory?: readonly string[]
  selectedAccountPnlTypes?: readonly string[]
}

export const loadHistoricalBalances = createAction(
  'BALANCE/LOAD_HISTORICAL_BALANCES',
  (request: HistoryRequest) => request,
)

const toSeries = (historicalBalances: HistoricalBalances) => ({ historicalBalances })
export const setHistoricalBalances = createAction('BALANCE/SET_HISTORICAL_BALANCES', toSeries)
export const setHistoricalBalancesSpot = createAction('BALANCE/SET_HISTORICAL_BALANCES_SPOT', toSeries)
export const setHistoricalBalancesStaking = createAction('BALANCE/SET_HISTORICAL_BALANCES_STAKING', toSeries)
export const setHistoricalBalancesFutures = createAction('BALANCE/SET_HISTORICAL_BALANCES_FUTURES', toSeries)
export const setHistoricalBalancesAsset = createAction(
  'BALANCE/SET_HISTORICAL_BALANCES_ASSET',
  (asset: string, intervalKey: IntervalKey, historicalBalances: HistoricalBalances) => ({
    asset,
    intervalKey,
    historicalBalances,
  }),
)

/** Without an error, the load for this chart has brought its series. */
export const setHistoricalBalancesError = createAction(
  'BALANCES/SET_HISTORICAL_BALANCES_ERROR',
  (chart: string, error?: ApiErrorCode) => ({ chart, error }),
)

const toInterval = (intervalKey: IntervalKey) => ({ intervalKey })
export const setPortfolioChartIntervalKey = createAction('PORTFOLIO_CHART/SET_CHART_INTERVAL_KEY', toInterval)
export const setPortfolioSpotChartIntervalKey = createAction(
  'PORTFOLIO_CHART/SET_CHART_SPOT_INTERVAL_KEY',
  toInterval,
)
export const setPortfolioStakingChartIntervalKey = createAction(
  'PORTFOLIO_CHART/SET_CHART_STAKING_INTERVAL_KEY',
  toInterval,
)
export const setPortfolioFuturesChartIntervalKey = createAction(
  'PORTFOLIO_CHART/SET_CHART_FUTURES_INTERVAL_KEY',
  toInterval,
)
export const setPortfolioAssetChartIntervalKey = createAction(
  'PORTFOLIO_CHART/SET_CHART_ASSET_INTERVAL_KEY',
  (asset: string, intervalKey: IntervalKey) => ({ asset, intervalKey }),
)
export const clearPortfolioAssetData = createAction(
  'PORTFOLIO_CHART/CLEAR_PORTFOLIO_ASSET_DATA',
  (asset: string) => ({ asset }),
)
