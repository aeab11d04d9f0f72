import isEqual from 'fast-deep-equal'
import { distinctUntilChanged, EMPTY, map, mergeMap, of, switchMap, type Observable } from 'rxjs'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import {
  futuresEnabledSelector,
  futuresTradingEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { futuresStatusSelector, type FuturesStatus } from '@veltra/market-data/futuresHealth'
import { futuresStatusWebSocketService } from '@veltra/web-socket/services'
import { setFuturesStatus } from '@veltra/futures/slice/actions'

interface HealthFeed {
  /** Keeps the feed open while somebody listens. */
  subscribe(): Observable<never>
  subscriptionMessages: Observable<{ data?: unknown }>
}

const isFeedNeeded = (state: RootState) =>
  appStateSelector(state) === 'active' &&
  appConnectionStatusSelector(state) === 'CONNECTED' &&
  futuresEnabledSelector(state) &&
  futuresTradingEnabledSelector(state)

export const createFuturesStatusEffects = (feed: HealthFeed): readonly Effect[] => {
  const futuresWebSocketStatusConnectionManager$: Effect = (_action$, state$) =>
    state$.pipe(
      map(isFeedNeeded),
      distinctUntilChanged(),
      switchMap(isNeeded => (isNeeded ? feed.subscribe() : EMPTY)),
    )

  const futuresStatusMessages$: Effect = (_action$, state$) =>
    feed.subscriptionMessages.pipe(
      mergeMap(message => {
        const status = message.data as FuturesStatus | undefined
        const isNews = status && !isEqual(status, futuresStatusSelector(state$.value))
        return isNews ? of(setFuturesStatus(status)) : EMPTY
      }),
    )

  return [futuresWebSocketStatusConnectionManager$, futuresStatusMessages$]
}

export const futuresStatusEffects = createFuturesStatusEffects(futuresStatusWebSocketService)
