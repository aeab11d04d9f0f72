import { mapValues } from 'es-toolkit/object'
import { getPairsVolatility, getPairVolumesWindow } from '@veltra/api/operations/markets'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import * as actions from './actions'
import { shouldFetchMarketsVolatilitySelector, shouldFetchMarketsVolumeSelector } from './selectors'
import { TIME_PERIOD_TO_MINUTES, TIME_PERIOD_TO_SECONDS, type TimePeriod } from './timePeriods'

interface MarketsClient {
  getPairVolumesWindow: typeof getPairVolumesWindow
  getPairsVolatility: typeof getPairsVolatility
}

/** Seconds between two prices that are compared, and how far back they go: whole weeks from a year on. */
const VOLATILITY_QUERIES: Readonly<Record<TimePeriod, { interval: number; lookback: number }>> = {
  '1h': { interval: 60, lookback: 3600 },
  '6h': { interval: 60, lookback: 21_600 },
  '24h': { interval: 900, lookback: 86_400 },
  '3d': { interval: 1800, lookback: 259_200 },
  '1w': { interval: 3600, lookback: 604_800 },
  '1m': { interval: 14_400, lookback: 2_592_000 },
  '3m': { interval: 43_200, lookback: 7_776_000 },
  '6m': { interval: 86_400, lookback: 15_552_000 },
  '1y': { interval: 604_800, lookback: 31_449_600 },
  '2y': { interval: 604_800, lookback: 62_899_200 },
  '5y': { interval: 604_800, lookback: 157_248_000 },
  ytd: { interval: 604_800, lookback: 31_449_600 },
}

export const transformMarketVolumes = (
  items: Readonly<Record<string, { volume_quote?: string }>> = {},
): Record<string, number> => mapValues(items, ({ volume_quote = 0 }) => Number(volume_quote))

/** An answer without data has failed: nothing traded anywhere would be news. */
const require = <Data>(data: Data | undefined): Data => {
  if (!data) throw new Error('The answer holds no data')
  return data
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

export const createMarketsEffects = (client: MarketsClient): readonly Effect[] => {
  const fetchVolume$ = createLoadingStateEpic(
    actions.fetchVolume,
    ({ payload: { period } }) =>
      client.getPairVolumesWindow({ query: { timeframe: TIME_PERIOD_TO_MINUTES[period] } }),
    ({ data }, { payload: { period } }) =>
      actions.storeVolumeData({
        assetPairs: transformMarketVolumes(require(data.result?.items)),
        period,
        updated: Date.now(),
      }),
    {
      filter: ({ payload }, state) => shouldFetchMarketsVolumeSelector(state, payload),
      // Each list may show another period.
      allowConcurrentExecution: true,
      onCatchError: (error, { payload: { period } }) =>
        actions.fetchVolumeError({ period, error: messageOf(error) }),
    },
  )

  const fetchVolatility$ = createLoadingStateEpic(
    actions.fetchVolatility,
    ({ payload: { period } }) => {
      const since = String(Math.round(Date.now() / 1000 - TIME_PERIOD_TO_SECONDS[period]))
      return client.getPairsVolatility({ query: { since, ...VOLATILITY_QUERIES[period] } })
    },
    ({ data }, { payload: { period } }) =>
      actions.storeVolatility({
        assetPairs: mapValues(require(data.result?.data), ({ volatility }) => Number(volatility[0])),
        period,
        updated: Date.now(),
      }),
    {
      filter: ({ payload }, state) => shouldFetchMarketsVolatilitySelector(state, payload),
      allowConcurrentExecution: true,
      onCatchError: (error, { payload: { period } }) =>
        actions.fetchVolatilityError({ period, error: messageOf(error) }),
    },
  )

  return [fetchVolume$, fetchVolatility$]
}

export const marketsEffects = createMarketsEffects({ getPairVolumesWindow, getPairsVolatility })
