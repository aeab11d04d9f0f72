import type { RootState } from '@veltra/framework/state'
import type { AssetPairDetailsState } from './state'

const read =
  <Field extends keyof AssetPairDetailsState>(field: Field) =>
  ({ assetPairDetails }: RootState) =>
    assetPairDetails[field]

export const showTradeTicketSelector = read('showTradeTicket')
export const ohlc1wSummarySelector = read('ohlc1wSummary')
export const ohlc24hSummarySelector = read('ohlc24hSummary')
export const orderBookAggregationInvervalSelector = read('orderBookAggregationIntervals')
export const assetPairDetailsSelectedTimeFrameIdMapSelector = read('selectedTimeFrameId')
export const chartTypeSelector = read('chartType')
export const onChartsSelector = read('onCharts')
export const chartExpandedSelector = read('chartExpanded')
export const chartIndicatorsSelector = read('chartIndicators')
export const getOrderBookVolumeFormatSelector = read('orderBookVolumeFormat')
export const showOtherOrdersSelector = read('showOtherOrders')
export const showOtherPositionsSelector = read('showOtherPositions')
export const showOtherBalancesSelector = read('showOtherBalances')
export const showOnlyOrdersForThisMarketSelector = read('showOnlyOrdersForThisMarket')
