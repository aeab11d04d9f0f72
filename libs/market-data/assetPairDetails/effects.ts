import {
  asyncScheduler,
  filter,
  map,
  mergeMap,
  switchMap,
  takeUntil,
  throttleTime,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { Candle } from '@veltra/api/operations/marketRecords'
import { getPairTickHistory } from '@veltra/api/operations/markets'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, toActionStream, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { futuresOhlc24hSummary, updateFuturesMarket24hOhlcSummary } from '../futures'
import { tickersService } from '../tickers/service'
import type { Ticker } from '../tickers/Ticker'
import { getSymbolFromParts } from '../tickers/tickerList'
import * as actions from './actions'

const CANDLES_OF_A_DAY = 96
/** Quarters of an hour. */
const CANDLES_OF_A_WEEK = { interval: 15, count: 7 * CANDLES_OF_A_DAY }
const DAYS_OF_A_WEEK = 7
const UPDATE_INTERVAL_IN_MS = 3000

const sumVolumes = (candles: readonly Candle[]) =>
  candles.reduce((sum, { volume }) => sum + Number(volume), 0)

/** The last day of the candles, and what the week was like, its volume being that of an average day. */
const summarize = (candles: readonly Candle[]) => ({
  day: { volume: sumVolumes(candles.slice(-CANDLES_OF_A_DAY)) },
  week: {
    volume: sumVolumes(candles) / DAYS_OF_A_WEEK,
    low: Math.min(...candles.map(({ low }) => Number(low))),
    high: Math.max(...candles.map(({ high }) => Number(high))),
  },
})

export const createOhlcEffects = (client: {
  getPairTickHistory: typeof getPairTickHistory
}): readonly Effect[] => [
  createLoadingStateEpic(
    actions.fetchChartSummary,
    ({ payload: { assetPairId } }) =>
      client.getPairTickHistory({ path: { pair: assetPairId }, query: CANDLES_OF_A_WEEK }),
    ({ data }, { payload: { assetPairId } }) => {
      const candles = data.result?.data ?? []
      if (candles.length === 0) return undefined
      const { day, week } = summarize(candles)
      return [
        actions.update24hSummary({ assetPairId, summary: day }),
        actions.update1wSummary({ assetPairId, summary: week }),
      ]
    },
    { allowConcurrentExecution: true },
  ),
]

export const ohlcEffects = createOhlcEffects({ getPairTickHistory })

/** The feed tells the range of a pair's last day, which also narrows: yesterday's peaks leave it. */
const followPair = (
  { highPrice24Hr: high, lowPrice24Hr: low }: Ticker,
  { base, quote }: actions.MonitoredMarket,
) =>
  actions.update24hSummary({
    assetPairId: base + quote,
    summary: { ...(high ? { high } : {}), ...(low ? { low } : {}) },
  })

/** Of a future only the price of the moment is known. */
const followFuture = ({ markPrice }: Ticker, instrument: string, state: RootState) => {
  if (!markPrice) return undefined
  const { high = markPrice, low = markPrice } = futuresOhlc24hSummary(state, { instrument }) ?? {}
  const summary = { high: Math.max(high, markPrice), low: Math.min(low, markPrice) }
  return updateFuturesMarket24hOhlcSummary(instrument, summary)
}

interface TickerSource {
  createSubject(symbol: string): Observable<Ticker | undefined>
}

export const createMarketDetailsEffects = (
  tickers: TickerSource,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  const marketDetailsUpdateHighLow$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.monitorSummary),
      switchMap(({ payload: market }): Observable<Action> => {
        const { base, quote, instrument } = market
        return tickers.createSubject(getSymbolFromParts(instrument ? [instrument] : [base, quote])).pipe(
          filter(ticker => ticker !== undefined),
          throttleTime(UPDATE_INTERVAL_IN_MS, scheduler, { leading: true, trailing: true }),
          map(ticker =>
            instrument ? followFuture(ticker, instrument, state$.value) : followPair(ticker, market),
          ),
          mergeMap(toActionStream),
          takeUntil(action$.pipe(ofType(actions.stopMonitorSummary))),
        )
      }),
    )
  return [marketDetailsUpdateHighLow$]
}

export const marketDetailsEffects = createMarketDetailsEffects(tickersService)
