import { omit } from 'es-toolkit/object'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { isListOf, isNumber, isOneOf, isRecordOf, isText } from '@veltra/framework/kinds'
import { createMigrate, persistReducer } from '@veltra/framework/persist'
import { signOut } from '@veltra/framework/signOut'
import * as actions from './actions'
import { convertAssetPairIdToInstrument } from './marketKey'
import { INITIAL_STATE, type AssetPairDetailsState, type OhlcSummary } from './state'

const merge = (
  summaries: Readonly<Record<string, OhlcSummary>>,
  { assetPairId, summary }: { assetPairId: string; summary: OhlcSummary },
) => ({ ...summaries, [assetPairId]: { ...summaries[assetPairId], ...summary } })

const reducer = createReducer<AssetPairDetailsState>(INITIAL_STATE, on => [
  on(actions.setAssetPairDetailsTimeFrame, (state, { payload }) => {
    const { timeFrame, baseSymbol, quoteSymbol, instrument } = payload
    const market = convertAssetPairIdToInstrument(baseSymbol + quoteSymbol, !!instrument)
    return { ...state, selectedTimeFrameId: { ...state.selectedTimeFrameId, [market]: timeFrame } }
  }),
  on(actions.setChartIndicators, (state, { payload: { assetPairId, chartIndicators } }) => ({
    ...state,
    chartIndicators: { ...state.chartIndicators, [assetPairId]: chartIndicators },
  })),
  on(actions.setOrderBookAggregationInterval, (state, { payload: { assetPairId, interval } }) => {
    const others = omit(state.orderBookAggregationIntervals, [assetPairId])
    return {
      ...state,
      orderBookAggregationIntervals: interval === null ? others : { ...others, [assetPairId]: interval },
    }
  }),

  on(actions.setChartType, storePayload),
  on(actions.setOnCharts, storePayload),
  on(actions.setChartExpanded, storePayload),
  on(actions.setOrderBookVolumeFormat, storePayload),
  on(actions.setShowOnlyOrdersForThisMarket, storePayload),
  on(actions.setShowTradeTicket, (state, { payload }) => ({ ...state, showTradeTicket: payload.show })),
  on(actions.setShowOtherOrders, (state, { payload }) => ({ ...state, showOtherOrders: payload.show })),
  on(actions.setShowOtherPositions, (state, { payload }) => ({ ...state, showOtherPositions: payload.show })),
  on(actions.setShowOtherBalances, (state, { payload }) => ({ ...state, showOtherBalances: payload.show })),

  on(actions.update24hSummary, (state, { payload }) => ({
    ...state,
    ohlc24hSummary: merge(state.ohlc24hSummary, payload),
  })),
  on(actions.update1wSummary, (state, { payload }) => ({
    ...state,
    ohlc1wSummary: merge(state.ohlc1wSummary, payload),
  })),

  on(signOut, state => ({
    ...state,
    orderBookAggregationIntervals: INITIAL_STATE.orderBookAggregationIntervals,
    selectedTimeFrameId: INITIAL_STATE.selectedTimeFrameId,
  })),
])

/** The first version had no alerts to draw. */
const showAlerts = ({ onCharts = [], ...state }: Partial<AssetPairDetailsState>) => ({
  ...state,
  onCharts: [...new Set([...onCharts, 'alerts'])],
})

export const migrateAssetPairDetails = createMigrate({ 1: showAlerts as never })

export const AssetPairDetailsReducer = persistReducer<AssetPairDetailsState>(
  {
    key: 'AssetPairDetailsReducer',
    version: 1,
    migrate: migrateAssetPairDetails,
    kinds: {
      chartType: isOneOf('candles', 'line', 'bar', 'hollowcandles', 'heikinashi', 'area', 'baseline'),
      orderBookVolumeFormat: isOneOf('individual', 'cumulative'),
      chartIndicators: isRecordOf(isListOf(isText)),
      orderBookAggregationIntervals: isRecordOf(isNumber),
      selectedTimeFrameId: isRecordOf(isText),
    },
    whitelist: [
      'chartType',
      'onCharts',
      'chartExpanded',
      'chartIndicators',
      'orderBookVolumeFormat',
      'orderBookAggregationIntervals',
      'selectedTimeFrameId',
      'showOtherOrders',
      'showOtherPositions',
      'showOtherBalances',
      'showOnlyOrdersForThisMarket',
    ],
  },
  reducer,
)
