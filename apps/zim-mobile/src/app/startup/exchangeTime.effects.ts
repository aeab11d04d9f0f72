import { distinctUntilChanged, EMPTY, filter, map, switchMap, takeUntil } from 'rxjs'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import type { Effect } from '@veltra/framework/effects'
import { futuresStatusWebSocketService } from '@veltra/web-socket/services'

type HealthFeed = Pick<typeof futuresStatusWebSocketService, 'subscribe' | 'subscriptionMessages'>

/**
 * Opens the one feed that tells everybody the time, until it has: each feed teaches the app the exchange's clock, but who trades
 * no futures might hear no time on any other.
 */
export const createTimeEffect =
  (feed: HealthFeed): Effect =>
  (_action$, state$) =>
    state$.pipe(
      map(
        state => appStateSelector(state) === 'active' && appConnectionStatusSelector(state) === 'CONNECTED',
      ),
      distinctUntilChanged(),
      switchMap(isSeen => {
        const time$ = feed.subscriptionMessages.pipe(filter(({ time }) => time !== undefined))
        return isSeen ? feed.subscribe().pipe(takeUntil(time$)) : EMPTY
      }),
    )

export const exchangeTime$ = createTimeEffect(futuresStatusWebSocketService)
