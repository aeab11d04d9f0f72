import { isEqual } from 'es-toolkit/predicate'
import {
  asyncScheduler,
  concat,
  defer,
  distinctUntilChanged,
  EMPTY,
  exhaustMap,
  filter,
  first,
  ignoreElements,
  map,
  mergeMap,
  of,
  race,
  switchMap,
  take,
  takeUntil,
  tap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { sessionService } from '@veltra/authentication/sessionService'
import type { Effect } from '@veltra/framework/effects'
import { isAndroid } from '@veltra/platform/os'
import type { FuturesWebSocketService } from '@veltra/web-socket/futures'
import type { FeedMessage, Headers } from '@veltra/web-socket/openConnection'
import { futuresApiService } from '../api/service'
import { futuresWebSocketConnectionManagerSelector } from '../slice/access'
import { futuresResetSession, setFuturesError } from '../slice/actions'
import { SESSION_ERROR } from './account.effects'

/** A short loss of the connection is nobody's business. */
const SILENCE_IN_MS = 5000
const MOST_UNREADABLE = 3
const UNREADABLE = 'JSON Parse error'
const REFUSED = 'Failed to subscribe to authenticated feed'

const describe = (failure: unknown) =>
  failure instanceof Error ? failure.message : 'Unknown websocket error'

const isRefused = ({ event, message }: FeedMessage) =>
  (event === 'error' || event === 'alert') && message === REFUSED

/** Android gives its cookies to no websocket. */
const readHeaders = async (): Promise<Headers | undefined> => {
  if (!isAndroid) return undefined
  const payload = await sessionService.getMetadataKey('futuresSessionPayload')
  const signature = await sessionService.getMetadataKey('futuresSessionSignature')
  const { sessionPayloadName, sessionSignatureName } = futuresApiService
  return { cookie: `${sessionPayloadName}=${payload};${sessionSignatureName}=${signature}` }
}

type FuturesSocket = Pick<
  FuturesWebSocketService,
  'start' | 'close' | 'balances' | 'socket' | 'error$' | 'isOpen'
>

export const createFuturesSocketEffects = (
  feed: FuturesSocket,
  scheduler: SchedulerLike = asyncScheduler,
) => {
  const message$ = defer(() => feed.socket)
  const failure$ = defer(() => feed.error$).pipe(map(describe))
  const refuse = () => [setFuturesError('futuresSignIn', SESSION_ERROR), futuresResetSession()]

  const run = (isSignedIn: boolean): Observable<never> =>
    defer(() => {
      // The session comes with the handshake, so a connection that was begun without it is of no use.
      feed.close()
      return timer(0, scheduler)
    }).pipe(
      switchMap(async () => (isSignedIn ? readHeaders() : undefined)),
      tap(headers => feed.start(headers)),
      switchMap(() => (isSignedIn ? feed.balances() : EMPTY)),
      ignoreElements(),
    )

  const futuresWebSocketConnectionManager$: Effect = (_action$, state$) =>
    state$.pipe(
      map(futuresWebSocketConnectionManagerSelector),
      distinctUntilChanged(isEqual),
      switchMap(({ isSignedIn, tradeWSOffline }) => {
        if (!tradeWSOffline) return run(isSignedIn)
        feed.close()
        return of(setFuturesError('websocket'))
      }),
    )

  const futuresWSErrorMonitoring$: Effect = (_action$, state$) =>
    failure$.pipe(
      filter(message => !message.includes(UNREADABLE)),
      exhaustMap(message =>
        race(message$.pipe(map(() => false)), timer(SILENCE_IN_MS, scheduler).pipe(map(() => true))).pipe(
          take(1),
          filter(Boolean),
          mergeMap(() =>
            concat(
              of(setFuturesError('websocket', message)),
              message$.pipe(
                first(),
                map(() => setFuturesError('websocket', null)),
              ),
            ),
          ),
          // Once the feed starts again, its losses are told anew.
          takeUntil(
            state$.pipe(filter(state => futuresWebSocketConnectionManagerSelector(state).tradeWSOffline)),
          ),
        ),
      ),
    )

  const futuresWSErrorMessageMonitoring$: Effect = () => message$.pipe(filter(isRefused), mergeMap(refuse))

  const futuresWSTokenErrorMonitoring$: Effect = () =>
    failure$.pipe(
      filter(message => message.includes(UNREADABLE)),
      take(MOST_UNREADABLE),
      mergeMap((_message, index) => {
        if (index < MOST_UNREADABLE - 1) return refuse()
        feed.close()
        return [setFuturesError('futuresSignIn', SESSION_ERROR)]
      }),
    )

  return {
    futuresWebSocketConnectionManager$,
    futuresWSErrorMonitoring$,
    futuresWSErrorMessageMonitoring$,
    futuresWSTokenErrorMonitoring$,
  }
}
