import type { PersistRecord } from '@veltra/framework/persist'

/** Of a day or a week, in the pair's own assets. */
export interface OhlcSummary {
  readonly volume?: number
  readonly low?: number
  readonly high?: number
}

export type ChartType = 'candles' | 'line' | 'bar' | 'hollowcandles' | 'heikinashi' | 'area' | 'baseline'
export type OnChart = 'orders' | 'trades' | 'alerts'
export type OrderBookVolumeFormat = 'individual' | 'cumulative'

type ByMarket<Value> = Readonly<Record<string, Value>>

/** How the user looks at a market, and what its charts tell. */
export interface AssetPairDetailsState {
  /** Time frames such as "1D". */
  readonly selectedTimeFrameId: ByMarket<string>
  readonly chartType: ChartType
  readonly onCharts: readonly OnChart[]
  /** In portrait. */
  readonly chartExpanded: boolean
  readonly chartIndicators: ByMarket<readonly string[]>
  readonly orderBookVolumeFormat: OrderBookVolumeFormat
  /** The step into which prices are gathered; 0 for none. */
  readonly orderBookAggregationIntervals: ByMarket<number>
  /** By pair id. */
  readonly ohlc1wSummary: ByMarket<OhlcSummary>
  readonly ohlc24hSummary: ByMarket<OhlcSummary>
  readonly showTradeTicket: boolean
  /** Whether the lists of a market hold those of other markets too. */
  readonly showOtherOrders: boolean
  readonly showOtherPositions: boolean
  readonly showOtherBalances: boolean
  readonly showOnlyOrdersForThisMarket: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    assetPairDetails: AssetPairDetailsState & PersistRecord
  }
}

export const INITIAL_STATE: AssetPairDetailsState = Object.freeze<AssetPairDetailsState>({
  selectedTimeFrameId: {},
  chartType: 'candles',
  onCharts: ['trades', 'orders', 'alerts'],
  chartExpanded: false,
  chartIndicators: {},
  orderBookVolumeFormat: 'individual',
  orderBookAggregationIntervals: {},
  ohlc1wSummary: {},
  ohlc24hSummary: {},
  showTradeTicket: false,
  showOtherOrders: true,
  showOtherPositions: true,
  showOtherBalances: true,
  showOnlyOrdersForThisMarket: false,
})
