import {
  asyncScheduler,
  auditTime,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  pairwise,
  skipWhile,
  switchMap,
  take,
  tap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { removeOrders, resubscribe } from '@veltra/api/apiSlice/actions/openOrders'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { AllOpenOrdersCount } from '../openOrders/selectors'
import { loadTradesHistory } from '../trades/actions'
import { fetchOrderHistoryInfiniteQuery } from './orderHistoryQuery'

/** An order that ends is part of the history a moment later. */
const BOOKING_TIME_IN_MS = 2000
/** Some come later, and a load right after another one is left out. */
const ONCE_MORE_AFTER_MS = SETTLED_AFTER_MS + 100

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

  /** Orders that are missing in the list, and those that ended before they came into it. */
  const onOrderEnd$: Effect = (action$, state$) =>
    merge(
      state$.pipe(
        skipWhile(isSignedOut),
        map(AllOpenOrdersCount),
        distinctUntilChanged(),
        pairwise(),
        filter(([before, now]) => now < before),
      ),
      // A new subscription starts from the orders that are open by then.
      action$.pipe(ofType(removeOrders.type, resubscribe.type)),
    ).pipe(
      // Most ends are told by both.
      auditTime(0, scheduler),
      switchMap(() => timer(BOOKING_TIME_IN_MS, ONCE_MORE_AFTER_MS, scheduler).pipe(take(2))),
      // A sign-out ends the list, but no order.
      filter(() => isAuthenticatedSelector(state$.value)),
      map(() => {
        reloadHistory()
        return loadTradesHistory()
      }),
    )

  return [checkClosedOrdersOnForeground$, onOrderEnd$]
}

export const ordersHistoryEffects = createOrdersHistoryEffects(fetchOrderHistoryInfiniteQuery)
