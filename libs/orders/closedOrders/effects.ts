import {
  asyncScheduler,
  delay,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  pairwise,
  skipWhile,
  tap,
  type SchedulerLike,
} from 'rxjs'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { AllOpenOrdersCount } from '../openOrders/selectors'
import { loadTradesHistory } from '../trades/actions'
import { fetchOrderHistoryInfiniteQuery } from './orderHistoryQuery'

/** An order that ends is part of the history a moment later. */
const BOOKING_TIME_IN_MS = 2000

export const createOrdersHistoryEffects = (
  reloadHistory: () => void,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  const checkClosedOrdersOnForeground$: Effect = (_action$, state$) =>
    state$.pipe(
      map(appStateSelector),
      distinctUntilChanged(),
      filter((_appState, index) => index === 0 || isAuthenticatedSelector(state$.value)),
      pairwise(),
      filter(([before, now]) => before !== 'active' && now === 'active'),
      tap(reloadHistory),
      ignoreElements(),
    )

  const isSignedOut = (state: RootState) => !isAuthenticatedSelector(state)

  const onOpenOrdersCountChange$: Effect = (_action$, state$) =>
    state$.pipe(
      skipWhile(isSignedOut),
      map(AllOpenOrdersCount),
      distinctUntilChanged(),
      pairwise(),
      delay(BOOKING_TIME_IN_MS, scheduler),
      // A sign-out ends the list, but no order.
      filter(([before, now]) => now < before && isAuthenticatedSelector(state$.value)),
      map(() => {
        reloadHistory()
        return loadTradesHistory()
      }),
    )

  return [checkClosedOrdersOnForeground$, onOpenOrdersCountChange$]
}

export const ordersHistoryEffects = createOrdersHistoryEffects(fetchOrderHistoryInfiniteQuery)
