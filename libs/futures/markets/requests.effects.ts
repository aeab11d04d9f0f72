/*
 * Builds the effects that fetch futures market data. Each ties a fetch action to a client call and
 * to the action that stores the answer, and createLoadingStateEpic runs them with the options
 * given last. The instruments also leave by a second way, since their symbols are handed to
 * setWhitelistedSymbols. The candles need three calls, which getOHLCSummary condenses into a day
 * and a week.
 */
import type { SchedulerLike } from 'rxjs'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { NETWORK_REQUEST_FAILED } from '@veltra/api/transport'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { RootState } from '@veltra/framework/state'
import { isFuturesFetchEnabledSelector } from '@veltra/market-data/futures'
import type { FuturesApiService } from '../api/FuturesApiService'
import * as actions from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import { getOHLCSummary } from './summarizeCandles'

const DAY_IN_SECONDS = 86_400
const DAYS_OF_A_WEEK = 7
/** Of a quarter of an hour each, and of four hours. */
const [CANDLES_OF_A_DAY, CANDLES_OF_A_WEEK] = [96, 42]
const TRIES = 3

export type MarketsClient = Pick<
  FuturesApiService,
  | 'getFuturesInstruments'
  | 'getMarketCharts'
  | 'getMarketFeeSchedules'
  | 'getMarketFeeSchedulesVolumes'
  | 'getHistoricalFundingRate'
>

/** Takes the symbols whose positions are the user's business. */
type SetSymbols = (symbols: readonly string[]) => void

export const createMarketRequests = (
  client: MarketsClient,
  setWhitelistedSymbols: SetSymbols,
  scheduler?: SchedulerLike,
) => {
  // Without a connection there is no use in trying: the markets are asked for again when it is back.
  const retryUntil = (error: unknown) => (error as Error).message === NETWORK_REQUEST_FAILED
  // The first attempt counts as a try, so 3 tries are 2 retries.
  const someTimes = { retries: TRIES - 1, retryDelay: 2000, retryUntil, scheduler }
  const ofUser = {
    ...someTimes,
    // Fees and volumes are asked for only while the user is signed in, and signing out cancels a
    // request under way.
    filter: (_action: unknown, state: RootState) => isAuthenticatedSelector(state),
    cancelStream: filterSignOutAction,
  }

  const getFuturesInstruments$ = createLoadingStateEpic(
    actions.fetchFuturesInstruments,
    () => client.getFuturesInstruments(),
    records => {
      // The null records must go before the next filter, which destructures each instrument.
      // Inverse contracts are dropped here too, so they reach neither the whitelist nor the state.
      const instruments = records
        .map(createFuturesSymbol)
        .filter(instrument => instrument !== null)
        .filter(({ inverse }) => !inverse)
      // This runs before the action is returned, so the whitelist is set by the time the
      // instruments are stored.
      setWhitelistedSymbols(instruments.map(({ symbol }) => symbol))
      return actions.setFuturesInstruments(instruments)
    },
    someTimes,
  )

  const getFuturesMarketOhlc$ = createLoadingStateEpic(
    actions.fetchFuturesMarketOhlc,
    ({ payload: { symbol } }) => {
      // Exchange time is in milliseconds and the charts are asked for in seconds. One day asks for
      // two, 172,800 seconds back, which is up to 192 quarter-hour candles, of which the last 96
      // count. A week asks for eight days, up to 48 candles, and keeps 42.
      const now = Math.floor(getExchangeTime() / 1000)
      // Clocks may differ, so this asks for more, and counts the candles.
      const load = (tickType: string, resolution: string, days: number) =>
        client.getMarketCharts(symbol, tickType, resolution, { from: now - (days + 1) * DAY_IN_SECONDS })
      // If one of the three calls fails, all fail together, so a summary is never stored with a
      // part left out. The order here is the order in which the result is destructured.
      return Promise.all([
        load('mark', '15m', 1),
        load('mark', '4h', DAYS_OF_A_WEEK),
        // Nobody trades at the mark price, so its candles have no volume.
        load('trade', '4h', DAYS_OF_A_WEEK),
      ])
    },
    ([day, week, trades], { payload: { symbol } }) => {
      // slice takes from the end, which relies on the candles running from old to new. High and
      // low span the whole week while volume is divided by 7: 700 traded in the week gives 70.
      // Without candles the summary is empty.
      const summarizeWeek = ({ candles }: typeof week) =>
        getOHLCSummary((candles ?? []).slice(-CANDLES_OF_A_WEEK), DAYS_OF_A_WEEK)
      // The volume comes after the spread so that the one from the trade candles replaces that of
      // the mark candles; it is 0 when there were none.
      return actions.storeFuturesMarketOhlc(
        symbol,
        getOHLCSummary((day.candles ?? []).slice(-CANDLES_OF_A_DAY)),
        { ...summarizeWeek(week), volume: summarizeWeek(trades).volume ?? 0 },
      )
    },
    {
      ...someTimes,
      allowConcurrentExecution: true,
      filter: (_action, state) => isFuturesFetchEnabledSelector(state),
      cancelStream: filterSignOutAction,
    },
  )

  const getFuturesMarketFees$ = createLoadingStateEpic(
    actions.fetchFuturesFeeSchedules,
    () => client.getMarketFeeSchedules(),
    feeSchedules => actions.storeFuturesFeeSchedules(feeSchedules),
    ofUser,
  )

  const getFuturesMarketVolumeForFeeSchedules$ = createLoadingStateEpic(
    actions.fetchFuturesVolumesForFeeSchedules,
    () => client.getMarketFeeSchedulesVolumes(),
    volumes => actions.storeFuturesVolumesForFeeSchedules(volumes),
    ofUser,
  )

  // toReversed copies, so the client's answer keeps its own order. Unlike the others, this request
  // passes no retry options.
  const getFundingRates$ = createLoadingStateEpic(
    actions.fetchFuturesHistoricalFundingRates,
    ({ payload }) => client.getHistoricalFundingRate(payload.instrument),
    (rates, { payload }) => actions.setFuturesHistoricalFundingRates(payload.instrument, rates.toReversed()),
    { cancelStream: filterSignOutAction },
  )

  return {
    getFuturesInstruments$,
    getFuturesMarketOhlc$,
    getFuturesMarketFees$,
    getFuturesMarketVolumeForFeeSchedules$,
    getFundingRates$,
  }
}
