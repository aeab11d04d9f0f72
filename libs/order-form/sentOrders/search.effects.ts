import {
  asyncScheduler,
  catchError,
  combineLatest,
  concat,
  defer,
  distinct,
  distinctUntilChanged,
  EMPTY,
  filter,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  retry,
  switchMap,
  takeUntil,
  tap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { OrderSide } from '@veltra/api/enumerations'
import { findLost, type Look } from '@veltra/api/findLost'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { NumberValue } from '@veltra/framework/NumberValue'
import { respectPause } from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import { getAppState } from '@veltra/platform/appState'
import { userHashSelector } from '@veltra/user-account/identity'
import { orderLost, prepareOrder } from './actions'
import { knownOrders } from './knownOrders'
import {
  isAwaitedHere,
  isFound,
  isOfUser,
  isOwn,
  notedOrders$,
  sentOrders,
  type ListedOrder,
  type SentOrder,
  type Venue,
} from './notes'
import { forgetOldEnds, tellEnds } from './tellEnds'

/** An order of the user in a market, open or closed. */
export interface MarketOrder extends ListedOrder {
  readonly side: OrderSide
  /** A decimal text. */
  readonly size: string
}

/** The answer to an order of another tab may still come for so long. */
const PATIENCE_WITH_TABS_IN_MS = 10_000
const PAUSE_IN_MS = 2000

/**
 * An order that wasn't there before, with the side and size as sent, is the one. Any other on that side may be. Where nobody knows
 * what was there before, that is what shows up after the first look.
 */
const createComparison = ({ known, side, size }: SentOrder) => {
  let before = known
  let own: string | undefined
  const idOf = ({ outcome }: MarketOrder) => outcome.orderId
  const isOfSize = (order: MarketOrder) => new NumberValue(order.size).eq(size)
  const isNew = (id: string) => id === own || (!known?.includes(id) && !sentOrders.isTold(id))
  return (orders: readonly MarketOrder[]): Look<ListedOrder> => {
    const candidates = orders.filter(order => order.side === side && isNew(idOf(order)))
    const alike = candidates.filter(isOfSize)
    const found = alike.find(order => before?.includes(idOf(order)) === false)
    before ??= orders.map(idOf)
    own = found && idOf(found)
    // At once, so that no search for another order of that size takes it as well.
    if (own) sentOrders.tell(own)
    return { found, candidates: [...new Set([...alike, ...candidates])] }
  }
}

/** Looks for the orders of a venue whose answers were lost, in this tab or another one, and tells how that ends. */
export const createOrderSearch =
  (
    venue: Venue,
    listOrders: (market: string) => Promise<readonly MarketOrder[]>,
    scheduler: SchedulerLike = asyncScheduler,
  ): Effect =>
  (action$, state$) => {
    const learn$ = action$.pipe(
      ofType(prepareOrder),
      filter(({ payload }) => payload.venue === venue),
      switchMap(({ payload: { market } }) =>
        defer(() => listOrders(market)).pipe(
          tap(orders =>
            knownOrders.learn(
              market,
              orders.map(({ outcome }) => outcome.orderId),
            ),
          ),
          retry({ count: 3, delay: error => timer(respectPause(PAUSE_IN_MS, error)) }),
          catchError(() => EMPTY),
          takeUntil(sessionChange$),
        ),
      ),
      ignoreElements(),
    )

    const user$ = state$.pipe(
      map(state => userHashSelector(state) ?? ''),
      distinctUntilChanged(),
    )
    const orders$ = combineLatest([notedOrders$, user$]).pipe(
      map(([orders, user]) => orders.filter(order => order.venue === venue && isOfUser(order, user))),
    )

    const search = (order: SentOrder): Observable<Action> => {
      const { name, market } = order
      const isOver$ = orders$.pipe(filter(orders => !orders.some(it => it.name === name && !isFound(it))))
      const compare = createComparison(order)
      const look = async () => compare(await listOrders(market))
      const search$ = findLost(look, scheduler).pipe(
        tap(end => sentOrders.end(name, end)),
        ignoreElements(),
      )
      // Whoever has read how it ended isn't told again that it is looked for.
      const isNews = () => !order.end && (isOwn(order) || getAppState() === 'active')
      return timer(isOwn(order) ? 0 : PATIENCE_WITH_TABS_IN_MS, scheduler).pipe(
        switchMap(() => concat(isNews() ? of(orderLost(order)) : EMPTY, search$)),
        takeUntil(merge(isOver$, sessionChange$)),
      )
    }
    const search$ = orders$.pipe(
      mergeMap(orders => orders.filter(order => !isFound(order) && !isAwaitedHere(order))),
      distinct(({ name }) => name, sessionChange$),
      mergeMap(search),
    )
    return merge(learn$, search$, tellEnds(orders$), forgetOldEnds(orders$, scheduler))
  }
