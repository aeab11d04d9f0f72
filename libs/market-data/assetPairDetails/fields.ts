import { toCome } from '@veltra/framework/toCome'
import { createFieldReader } from '../createFieldReader'
import { INITIAL_STATE } from './state'

const read = toCome('The slice assetPairDetails', createFieldReader('assetPairDetails', INITIAL_STATE))

export const showTradeTicketSelector = read('showTradeTicket')
export const ohlc1wSummarySelector = read('ohlc1wSummary')
export const ohlc24hSummarySelector = read('ohlc24hSummary')
export const orderBookAggregationInvervalSelector = read('orderBookAggregationIntervals')
export const assetPairDetailsSelectedTimeFrameIdMapSelector = read('selectedTimeFrameId')
export const chartTypeSelector = read('chartType')
export const onChartsSelector = read('onCharts')
export const chartExpandedSelector = read('chartExpanded')
export const chartIndicatorsSelector = read('chartIndicators')
export const showOtherOrdersSelector = read('showOtherOrders')
export const showOtherPositionsSelector = read('showOtherPositions')
export const showOtherBalancesSelector = read('showOtherBalances')
export const showOnlyOrdersForThisMarketSelector = read('showOnlyOrdersForThisMarket')
