import {
  asyncScheduler,
  concatMap,
  delay,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  pairwise,
  startWith,
  take,
  tap,
  type SchedulerLike,
} from 'rxjs'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect, type StateStream } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import {
  futuresInstrumentsSelector,
  hasFuturesInstrumentsLoadedSelector,
  isFuturesFetchEnabledSelector,
  isFuturesTickersReadySelector,
} from '@veltra/market-data/futures'
import {
  futuresSortByDirectionSelector,
  futuresSortBySelector,
  resetFilters,
  setFuturesMaturityFilter,
  setFuturesSortBy,
  setFuturesSortByDirection,
} from '@veltra/market-data/homeFilters'
import { tickersService } from '@veltra/market-data/tickers/service'
import { futuresWebSocketService } from '@veltra/web-socket/services'
import { futuresApiService } from '../api/service'
import { futuresPositionService } from '../positions/service'
import * as actions from '../slice/actions'
import { createPublicTradesEffects } from './publicTrades.effects'
import { createMarketRequests } from './requests.effects'
import { sortAndFilterFutures } from './sortFutures'

const isOnline = (state: RootState) =>
  appConnectionStatusSelector(state) === 'CONNECTED' && isFuturesFetchEnabledSelector(state)

/** At the start, after each reconnection, and when a logout has emptied what was loaded. */
const hasToLoad = (state$: StateStream, isLoadedSelector: (state: RootState) => boolean) =>
  state$.pipe(
    map(state => ({ isOnline: isOnline(state), isLoaded: isLoadedSelector(state) })),
    startWith({ isOnline: false, isLoaded: true }),
    distinctUntilChanged((last, now) => last.isOnline === now.isOnline && last.isLoaded === now.isLoaded),
    pairwise(),
    filter(([last, now]) => now.isOnline && (!last.isOnline || (last.isLoaded && !now.isLoaded))),
  )

export const onFetchFuturesInstruments$: Effect = (_action$, state$) =>
  hasToLoad(state$, hasFuturesInstrumentsLoadedSelector).pipe(map(() => actions.fetchFuturesInstruments()))

export const createFuturesTickersEffect =
  (tickers: { fetchFuturesTickers(): Promise<boolean> }): Effect =>
  (_action$, state$) =>
    hasToLoad(state$, isFuturesTickersReadySelector).pipe(
      concatMap(() => tickers.fetchFuturesTickers()),
      filter(Boolean),
      map(() => actions.setFuturesTickersReady()),
    )

const getInstruments = (action: Action, state: RootState) =>
  action.type === actions.setFuturesInstruments.type
    ? (action as ReturnType<typeof actions.setFuturesInstruments>).payload.instruments
    : futuresInstrumentsSelector(state)

/** Volumes come with the tickers. Each list waits a turn, so that it is sorted by the choice that has just been made. */
export const createStoreInstrumentsEffect =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType<typeof actions.setFuturesInstruments | string>(
        actions.setFuturesInstruments,
        actions.setFuturesTickersReady.type,
        setFuturesSortBy.type,
        setFuturesSortByDirection.type,
        setFuturesMaturityFilter.type,
        resetFilters.type,
      ),
      delay(0, scheduler),
      map(action => getInstruments(action, state$.value)),
      filter(instruments => instruments !== null),
      map(instruments => {
        const state = state$.value
        const sorted = sortAndFilterFutures(
          instruments,
          futuresSortBySelector(state),
          futuresSortByDirectionSelector(state),
        )
        return actions.storeFuturesInstruments(sorted)
      }),
    )

type SetSymbols = Parameters<typeof createMarketRequests>[1]

/** Positions needn't wait for the exchange's own list of markets, which may not come. */
export const createStoredMarketsEffect =
  (setWhitelistedSymbols: SetSymbols): Effect =>
  (_action$, state$) =>
    state$.pipe(
      map(futuresInstrumentsSelector),
      filter(instruments => instruments !== null),
      take(1),
      tap(instruments => setWhitelistedSymbols(instruments.map(({ symbol }) => symbol))),
      ignoreElements(),
    )

const setWhitelistedSymbols: SetSymbols = symbols => futuresPositionService.setWhitelistedSymbols(symbols)

const requests = createMarketRequests(futuresApiService, setWhitelistedSymbols)

const onFetchFuturesTickers$ = createFuturesTickersEffect(tickersService)
const storeFuturesInstruments$ = createStoreInstrumentsEffect()

export const futuresMarketsEffects: readonly Effect[] = [
  onFetchFuturesInstruments$,
  requests.getFuturesInstruments$,
  requests.getFuturesMarketOhlc$,
  requests.getFuturesMarketFees$,
  requests.getFuturesMarketVolumeForFeeSchedules$,
  onFetchFuturesTickers$,
  ...createPublicTradesEffects(futuresWebSocketService),
  storeFuturesInstruments$,
  requests.getFundingRates$,
  createStoredMarketsEffect(setWhitelistedSymbols),
]
