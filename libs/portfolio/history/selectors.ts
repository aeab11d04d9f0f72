import { createSelector } from 'reselect'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { ParameterizedSelector, RootState, Selector } from '@veltra/framework/state'
import type { ChartContext, HistoricalBalances } from './actions'
import { getChartKey, getChartKind, type ChartKind } from './categories'
import { DEFAULT_INTERVAL, type IntervalKey } from './ranges'
import {
  getHistoricalBalancesForAsset,
  getHistoricalBalancesFromCategory,
  getHistoricalPnlPerAccountType,
  trimmedDataResultMapper,
} from './series'

type Variants<Result> = Record<Exclude<ChartKind, 'asset'>, Selector<Result>> & {
  asset: (state: RootState, assetName: string) => Result
}

/** Reads the place of the chart that the context names. */
export const createHistoricalBalanceContextSelector =
  <Result>(variants: Variants<Result>): ParameterizedSelector<ChartContext, Result> =>
  (state, context) => {
    const kind = getChartKind(context)
    return kind === 'asset' ? variants.asset(state, context.assetName!) : variants[kind](state)
  }

const historySelector = createHistoricalBalanceContextSelector<HistoricalBalances | undefined>({
  asset: ({ historicalBalances }, name) => historicalBalances.historicalBalancesAsset[name]?.data,
  spot: ({ historicalBalances }) => historicalBalances.historicalBalancesSpot,
  staking: ({ historicalBalances }) => historicalBalances.historicalBalancesStaking,
  futures: ({ historicalBalances }) => historicalBalances.historicalBalancesFutures,
  all: ({ historicalBalances }) => historicalBalances.historicalBalances,
})

export const portfolioChartSelectedIntervalSelector = createHistoricalBalanceContextSelector<IntervalKey>({
  asset: ({ historicalBalances }, name) =>
    historicalBalances.historicalBalancesAsset[name]?.intervalKey ?? DEFAULT_INTERVAL,
  spot: ({ historicalBalances }) => historicalBalances.spotSelectedIntervalKey,
  staking: ({ historicalBalances }) => historicalBalances.stakingSelectedIntervalKey,
  futures: ({ historicalBalances }) => historicalBalances.futuresSelectedIntervalKey,
  all: ({ historicalBalances }) => historicalBalances.selectedIntervalKey,
})

const toKey = ({ assetName, assetCategory }: ChartContext) => `${assetName}-${assetCategory}`

export const trimmedChartDataSelector = createCachedSelector(toKey, (context: ChartContext) =>
  createSelector([state => historySelector(state, context)], history => {
    const { assetName } = context
    return trimmedDataResultMapper(
      assetName
        ? getHistoricalBalancesForAsset(
            { [assetName]: { data: history, intervalKey: DEFAULT_INTERVAL } },
            assetName,
          )
        : getHistoricalBalancesFromCategory(history),
    )
  }),
)

export const trimmedPnlChartDataSelector = createCachedSelector(toKey, (context: ChartContext) =>
  createSelector([state => historySelector(state, context)], history =>
    trimmedDataResultMapper(
      getHistoricalPnlPerAccountType(history?.historical_pnl_per_account_type, history?.dates),
    ),
  ),
)

/** The currency in which the chart's series is reckoned. */
export const historicalBalanceChartQuoteSelector = (state: RootState, context: ChartContext) =>
  historySelector(state, context)?.quote

const loadSelector = ({ historicalBalances }: RootState, context: ChartContext) =>
  historicalBalances.loads[getChartKey(context)]
/** Of any chart, where none is named. */
export const loadingHistoricalBalancesSelector = (state: RootState, context?: ChartContext) =>
  context
    ? !!loadSelector(state, context)?.isLoading
    : Object.values(state.historicalBalances.loads).some(({ isLoading }) => isLoading)
export const historicalBalancesErrorSelector = (state: RootState, context: ChartContext) =>
  loadSelector(state, context)?.error

/** The range that was chosen couldn't be loaded: what is held is another. */
export const isChartOfOtherRangeSelector = (state: RootState, context: ChartContext) => {
  const held = historySelector(state, context)?.intervalKey
  return (
    !!historicalBalancesErrorSelector(state, context) &&
    !!held &&
    held !== portfolioChartSelectedIntervalSelector(state, context)
  )
}

export const historicalBalancesQuoteSelector: Selector<string | undefined> = state =>
  historicalBalanceChartQuoteSelector(state, {})

export const historicalBalancesAssetQuoteSelector: ParameterizedSelector<
  { asset: string },
  string | undefined
> = (state, { asset }) => historicalBalanceChartQuoteSelector(state, { assetName: asset })

/** What the whole portfolio was worth when the exchange last told of its past. */
export const lastHistoricalItemSelector = (state: RootState) => trimmedChartDataSelector(state, {})?.at(-1)
