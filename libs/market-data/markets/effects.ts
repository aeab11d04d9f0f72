/*
 * Loads traded volumes and volatilities per pair for a chosen period and puts them in the store.
 * Both kinds run through one effect factory: a fetch action starts a load only if its selector
 * finds the period due and no load of that period is running, and the outcome goes back as a store
 * or a failure action. Volumes are asked for by a length in minutes, while volatilities need a
 * start time, an interval and a lookback.
 */
import { mapValues } from 'es-toolkit/object'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { getPairsVolatility, getPairVolumesWindow } from '@veltra/api/operations/markets'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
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

/**
 * Turns quote volumes from text into numbers, so { volume_quote: '12.5' } gives 12.5. A pair
 * without one counts as 0, unlike the volatilities, where such a pair is left out.
 */
export const transformMarketVolumes = (
  items: Readonly<Record<string, { volume_quote?: string }>> = {},
): Record<string, number> => mapValues(items, ({ volume_quote = 0 }) => Number(volume_quote))

/** An answer without data has failed: nothing traded anywhere would be news. */
const checkData = <Data>(data: Data | undefined): Data => {
  if (!data) throw new Error('The answer holds no data')
  return data
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

type ByPair = Record<string, number>

interface FiguresOptions {
  fetch: typeof actions.fetchVolume | typeof actions.fetchVolatility
  isDue: (state: RootState, params: { period: TimePeriod }) => boolean
  load: (period: TimePeriod) => Promise<ByPair>
  store: (figures: actions.PeriodFigures) => Action
  fail: typeof actions.fetchVolumeError | typeof actions.fetchVolatilityError
}

/** Loads figures period by period, beside each other: each list may show another one. */
const createFiguresEffect = ({ fetch, isDue, load, store, fail }: FiguresOptions) => {
  // Each effect has its own set, so loads of volume and volatility for the same period do not
  // block each other.
  const running = new Set<TimePeriod>()
  return createLoadingStateEpic(
    fetch,
    ({ payload: { period } }) => {
      running.add(period)
      // The period is freed on failure as well; otherwise one error would block it for as long as
      // the effect lives.
      return load(period).finally(() => running.delete(period))
    },
    (assetPairs, { payload: { period } }) => store({ assetPairs, period, updated: Date.now() }),
    {
      // A second '24h' action during a '24h' load is dropped here, while '1w' may go through and
      // run beside it.
      filter: ({ payload }, state) => !running.has(payload.period) && isDue(state, payload),
      allowConcurrentExecution: true,
      // The period goes along because loads of other periods may be running, and the error alone
      // would not tell which one failed.
      onCatchError: (error, { payload: { period } }) => fail({ period, error: messageOf(error) }),
    },
  )
}

export const createMarketsEffects = (client: MarketsClient): readonly Effect[] => [
  createFiguresEffect({
    fetch: actions.fetchVolume,
    isDue: shouldFetchMarketsVolumeSelector,
    load: async period => {
      const query = { timeframe: TIME_PERIOD_TO_MINUTES[period] }
      const { data } = await client.getPairVolumesWindow({ query })
      return transformMarketVolumes(checkData(data.result?.items))
    },
    store: actions.storeVolumeData,
    fail: actions.fetchVolumeError,
  }),
  createFiguresEffect({
    fetch: actions.fetchVolatility,
    isDue: shouldFetchMarketsVolatilitySelector,
    load: async period => {
      // The exchange's clock gives milliseconds, the query takes whole seconds as text:
      // 1,700,000,000,000 and a period of 3600 seconds give '1699996400'.
      const since = String(Math.round(getExchangeTime() / 1000 - TIME_PERIOD_TO_SECONDS[period]))
      const { data } = await client.getPairsVolatility({ query: { since, ...VOLATILITY_QUERIES[period] } })
      // A new pair has none yet.
      const known = Object.entries(checkData(data.result?.data)).flatMap(([pair, { volatility = [] }]) =>
        volatility.slice(0, 1).map(latest => [pair, Number(latest)] as const),
      )
      // Each pair keeps only the first entry of its series: ['0.42', '0.40'] becomes 0.42, and an
      // empty series leaves the pair out.
      return Object.fromEntries(known)
    },
    store: actions.storeVolatility,
    fail: actions.fetchVolatilityError,
  }),
]

export const marketsEffects = createMarketsEffects({ getPairVolumesWindow, getPairsVolatility })
