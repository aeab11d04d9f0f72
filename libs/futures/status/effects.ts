import { isEqual } from 'es-toolkit/predicate'
import {
  asyncScheduler,
  bufferTime,
  combineLatest,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  switchMap,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import {
  areFuturesOfferedSelector,
  isFuturesTradingOfferedSelector,
  mapFuturesInstrumentsSelector,
} from '@veltra/market-data/futures'
import { futuresStatusSelector, type FuturesStatus } from '@veltra/market-data/futuresHealth'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { futuresStatusWebSocketService, futuresWebSocketService } from '@veltra/web-socket/services'
import { batchPatchFutureInstruments, setFuturesStatus } from '../slice/actions'

interface HealthFeed {
  /** Keeps the feed open while somebody listens. */
  subscribe(): Observable<never>
  subscriptionMessages: Observable<{ data?: unknown }>
}

const isFeedNeeded = (state: RootState) =>
  appStateSelector(state) === 'active' &&
  appConnectionStatusSelector(state) === 'CONNECTED' &&
  areFuturesOfferedSelector(state) &&
  isFuturesTradingOfferedSelector(state)

export const createFuturesStatusEffects = (feed: HealthFeed): readonly Effect[] => {
  const futuresWebSocketStatusConnectionManager$: Effect = (_action$, state$) =>
    state$.pipe(
      map(isFeedNeeded),
      distinctUntilChanged(),
      switchMap(isNeeded => (isNeeded ? feed.subscribe() : EMPTY)),
    )

  /** The feed tells only what has changed, and a logout empties the slice. */
  const futuresStatusMessages$: Effect = (_action$, state$) =>
    combineLatest([
      feed.subscriptionMessages.pipe(
        map(({ data }) => data as FuturesStatus | undefined),
        filter(status => !!status),
      ),
      state$.pipe(map(futuresStatusSelector), distinctUntilChanged()),
    ]).pipe(
      filter(([status, stored]) => !isEqual(status, stored)),
      map(([status]) => setFuturesStatus(status)),
    )

  return [futuresWebSocketStatusConnectionManager$, futuresStatusMessages$]
}

const POST_ONLY_WINDOW_IN_MS = 5000

interface TickerMessage extends FeedMessage {
  product_id: string
  post_only?: boolean
}

const isTicker = (message: FeedMessage): message is TickerMessage =>
  message.feed === 'ticker' &&
  message.event !== 'unsubscribed' &&
  !!message.product_id &&
  message.post_only !== undefined

/** Tickers come many times a second, and nearly never say that a market takes other orders than before. */
const createPostOnlyEffect =
  (feed: { socket: Observable<FeedMessage> }, scheduler: SchedulerLike = asyncScheduler): Effect =>
  (_action$, state$) =>
    defer(() => feed.socket).pipe(
      filter(isTicker),
      bufferTime(POST_ONLY_WINDOW_IN_MS, scheduler),
      map(messages => {
        const instruments = mapFuturesInstrumentsSelector(state$.value)
        const latest = new Map(messages.map(({ product_id, post_only }) => [product_id, post_only]))
        return Array.from(latest, ([symbol, postOnly]) => ({ symbol, postOnly })).filter(
          ({ symbol, postOnly }) => instruments[symbol] && instruments[symbol].postOnly !== postOnly,
        )
      }),
      filter(patches => patches.length > 0),
      map(patches => batchPatchFutureInstruments(patches)),
    )

const futuresPostOnlyStatusMonitor$ = createPostOnlyEffect(futuresWebSocketService)

export const futuresStatusEffects: readonly Effect[] = [
  ...createFuturesStatusEffects(futuresStatusWebSocketService),
  futuresPostOnlyStatusMonitor$,
]
