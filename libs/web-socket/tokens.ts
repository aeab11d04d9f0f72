import { AppRegistry } from 'react-native'
import {
  asyncScheduler,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  merge,
  retry,
  skip,
  skipWhile,
  switchMap,
  take,
  tap,
  timeout,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { getMarketDataToken } from '@veltra/api/operations/markets'
import { getTradeWebSocketsToken } from '@veltra/api/operations/sessions'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer, respectPause } from '@veltra/framework/retryTimer'
import type { Selector } from '@veltra/framework/state'
import { netInfoStatus$, type NetInfoStatus } from '@veltra/platform/connectivity'
import { setAuthToken, setEquitiesDataToken } from './state/actions'
import {
  isNotRehydrated,
  validEquitiesWebSocketDataTokenSelector,
  validWebSocketAuthTokenSelector,
} from './state/selectors'

interface TokenSource {
  validToken: Selector<string | undefined>
  request: () => Promise<{ data: { result: { token: string } } }>
  store: (token: string) => Action
  isNeeded?: () => boolean
}

interface Surroundings {
  netInfoStatus$: Observable<NetInfoStatus>
  scheduler: SchedulerLike
}

const TIMEOUT_IN_MS = 20_000
/** That a token takes to its feed, and the refusal back. */
const LONGEST_WAY_IN_MS = 10_000

const getDelay = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 3000, maxDelay: 30_000 })

/** Waits longer before each retry, but never longer than until the device is online again. */
export const tokenFetchingRetrier =
  ({ netInfoStatus$, scheduler }: Surroundings) =>
  (error: unknown, retryNumber: number) =>
    merge(
      timer(respectPause(getDelay(retryNumber), error), scheduler),
      netInfoStatus$.pipe(
        skip(1),
        filter(status => status === 'CONNECTED'),
      ),
    ).pipe(take(1))

/** Fetches a token whenever the signed-in user sees the app and holds no valid one, until it has one. */
export const createTokenEffect = (
  { validToken, request, store, isNeeded = () => true }: TokenSource,
  surroundings: Surroundings = { netInfoStatus$, scheduler: asyncScheduler },
): Effect => {
  const { scheduler } = surroundings
  let receivedAt = -Infinity
  let refusals = 0

  const fetchToken = () =>
    defer(request).pipe(
      timeout({ each: TIMEOUT_IN_MS, scheduler }),
      map(({ data }) => {
        if (!data.result.token) throw new Error('The reply holds no token')
        return data.result.token
      }),
      retry({ delay: tokenFetchingRetrier(surroundings) }),
      tap(() => (receivedAt = scheduler.now())),
    )

  /** A feed may refuse even a fresh token. Asking for the next at once, again and again, would help nobody. */
  const pause = () => {
    const age = scheduler.now() - receivedAt
    refusals = age >= 0 && age < LONGEST_WAY_IN_MS ? refusals + 1 : 0
    return timer(refusals > 0 ? getDelay(refusals) : 0, scheduler)
  }

  return (_action$, state$) =>
    state$.pipe(
      skipWhile(state => isNotRehydrated(state) || !isNeeded()),
      map(
        state =>
          isAuthenticatedSelector(state) && !validToken(state) && appStateSelector(state) !== 'background',
      ),
      distinctUntilChanged(),
      switchMap(isMissing => (isMissing ? pause().pipe(switchMap(fetchToken)) : EMPTY)),
      map(store),
    )
}

export const webSocketAuthToken$ = createTokenEffect({
  validToken: validWebSocketAuthTokenSelector,
  request: getTradeWebSocketsToken,
  store: setAuthToken,
})

/** The maker's other app reads no index prices. */
export const webSocketEquitiesAndIndexesDataToken$ = createTokenEffect({
  validToken: validEquitiesWebSocketDataTokenSelector,
  request: getMarketDataToken,
  store: setEquitiesDataToken,
  isNeeded: () => !AppRegistry.getAppKeys().includes('Veltra'),
})
