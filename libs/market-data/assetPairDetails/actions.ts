import { createAction } from '@veltra/framework/createAction'
import type { TimeFrameId } from './intervals'
import { convertAssetPairIdToInstrument } from './marketKey'
import type { ChartType, OhlcSummary, OnChart, OrderBookVolumeFormat } from './state'

// Where an instrument is given, the setting is that of the futures market.

export const setAssetPairDetailsTimeFrame = createAction(
  'ASSETPAIRDETAILS/SET_TIME_FRAME',
  (timeFrame: TimeFrameId, baseSymbol: string, quoteSymbol: string, instrument?: string) => ({
    timeFrame,
    baseSymbol,
    quoteSymbol,
    instrument,
  }),
)
export const setChartIndicators = createAction(
  'ASSETPAIRDETAILS/SET_CHART_INDICATORS',
  (assetPairId: string, instrument: string | undefined, chartIndicators: readonly string[]) => ({
    assetPairId: convertAssetPairIdToInstrument(assetPairId, !!instrument),
    chartIndicators,
  }),
)
/** The step into which the prices of the order book are gathered: 0 for none, null to forget the choice. */
export const setOrderBookAggregationInterval = createAction(
  'ASSETPAIRDETAILS/SET_ORDERBOOK_AGGREGATION_INTERVAL',
  (assetPairId: string, instrument: string | undefined, interval: number | null) => ({
    assetPairId: convertAssetPairIdToInstrument(assetPairId, !!instrument),
    interval,
  }),
)

export const setChartType = createAction('ASSETPAIRDETAILS/SET_CHART_TYPE', (chartType: ChartType) => ({
  chartType,
}))
export const setOnCharts = createAction('ASSETPAIRDETAILS/SET_ON_CHARTS', (onCharts: readonly OnChart[]) => ({
  onCharts,
}))
export const setChartExpanded = createAction(
  'ASSETPAIRDETAILS/SET_CHART_EXPANDED',
  (chartExpanded: boolean) => ({ chartExpanded }),
)
export const setOrderBookVolumeFormat = createAction(
  'ASSETPAIRDETAILS/SET_ORDERBOOK_VOLUME_FORMAT',
  (orderBookVolumeFormat: OrderBookVolumeFormat) => ({ orderBookVolumeFormat }),
)
export const setShowOnlyOrdersForThisMarket = createAction(
  'ASSETPAIRDETAILS/SET_SHOW_ONLY_ORDERS_FOR_THIS_MARKET',
  (showOnlyOrdersForThisMarket: boolean) => ({ showOnlyOrdersForThisMarket }),
)

const toShow = (show: boolean) => ({ show })
export const setShowTradeTicket = createAction('ASSETPAIRDETAILS/SET_SHOW_TRADE_TICKET', toShow)
export const setShowOtherOrders = createAction('ASSETPAIRDETAILS/SET_SHOW_OTHER_ORDERS', toShow)
export const setShowOtherPositions = createAction('ASSETPAIRDETAILS/SET_SHOW_OTHER_POSITIONS', toShow)
export const setShowOtherBalances = createAction('ASSETPAIRDETAILS/SET_SHOW_OTHER_BALANCES', toShow)

interface SummaryUpdate {
  assetPairId: string
  /** What it leaves out stays as it is. */
  summary: OhlcSummary
}

export const update24hSummary = createAction(
  'API/OHLC/UPDATE_24H_SUMMARY',
  ({ assetPairId, summary }: SummaryUpdate) => ({ assetPairId, summary }),
)
export const update1wSummary = createAction(
  'API/OHLC/UPDATE_1W_SUMMARY',
  ({ assetPairId, summary }: SummaryUpdate) => ({ assetPairId, summary }),
)
/** Asks for the candles from which the summaries of a pair are made. */
export const fetchChartSummary = createAction('API/OHLC/FETCH_OHLC_FOR_SUMMARY', (assetPairId: string) => ({
  assetPairId,
}))

export interface MonitoredMarket {
  base: string
  quote: string
  /** The symbol of a future. */
  instrument?: string
}

/** Keeps the day's high and low of one market up to date, in place of the market before. */
export const monitorSummary = createAction(
  'API/OHLC/MONITOR_SUMMARY',
  ({ base, quote, instrument }: MonitoredMarket) => ({ base, quote, instrument }),
)
export const stopMonitorSummary = createAction('API/OHLC/STOP_MONITOR_SUMMARY')
