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
import { sessionChange$ } from '@veltra/framework/session'
import { getAppState } from '@veltra/platform/appState'
import { userHashSelector } from '@veltra/user-account/identity'
import { orderLost, orderSearchEnded, prepareOrder } from './actions'
import { knownOrders } from './knownOrders'
import { notedOrders$, OWN_TAB, sentOrders, type ListedOrder, type SentOrder, type Venue } from './notes'

/** An order of the user in a market, open or closed. */
export interface MarketOrder extends ListedOrder {
  readonly side: OrderSide
  /** A decimal text. */
  readonly size: string
}

/** The answer to an order of another tab may still come for so long. */
const PATIENCE_WITH_TABS_IN_MS = 10_000
const PAUSE_IN_MS = 2000

const isOwn = ({ tab }: SentOrder) => tab === OWN_TAB
const isFound = ({ end }: SentOrder) => end?.name === 'found'
/** Who has several tabs hears of it in the one that has sent the order, and in the one that they look at. */
const isHeardHere = (order: SentOrder) => isOwn(order) || getAppState() === 'active'

/** An order that wasn't there before, with the side and size as sent, is the one. Any other on that side may be. */
const compare = (sent: SentOrder, orders: readonly MarketOrder[]): Look<ListedOrder> => {
  const { known, side, size } = sent
  const isNew = ({ outcome: { orderId } }: MarketOrder) =>
    !known?.includes(orderId) && !sentOrders.isTold(orderId)
  const candidates = orders.filter(order => order.side === side && isNew(order))
  const found = known ? candidates.find(order => Number(order.size) === Number(size)) : undefined
  return { found, candidates }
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
          retry({ count: 3, delay: PAUSE_IN_MS }),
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
      map(([orders, user]) => orders.filter(order => order.venue === venue && order.user === user)),
    )

    const search = (order: SentOrder): Observable<Action> => {
      const { name, market } = order
      const isOver$ = orders$.pipe(filter(orders => !orders.some(it => it.name === name && !isFound(it))))
      const look = async () => compare(order, await listOrders(market))
      const search$ = findLost(look, scheduler).pipe(
        tap(end => {
          if (end.name === 'found') sentOrders.tell(end.found.outcome.orderId)
          sentOrders.end(name, end)
        }),
        ignoreElements(),
      )
      return timer(isOwn(order) ? 0 : PATIENCE_WITH_TABS_IN_MS, scheduler).pipe(
        switchMap(() => concat(isHeardHere(order) ? of(orderLost(order)) : EMPTY, search$)),
        takeUntil(merge(isOver$, sessionChange$)),
      )
    }
    const search$ = orders$.pipe(
      mergeMap(orders => orders.filter(order => !isFound(order) && (order.isLost || !isOwn(order)))),
      distinct(({ name }) => name, sessionChange$),
      mergeMap(search),
    )

    // What ended before this page was loaded has been told by the one before it.
    const toldBefore = new Set(sentOrders.all().map(({ name, end }) => `${name} ${end?.name}`))
    const tell$ = orders$.pipe(
      mergeMap(orders => orders.flatMap(order => (order.end ? [{ order, end: order.end }] : []))),
      distinct(({ order, end }) => `${order.name} ${end.name}`),
      filter(({ order, end }) => !toldBefore.has(`${order.name} ${end.name}`) && isHeardHere(order)),
      map(({ order, end }) => orderSearchEnded(order, end)),
    )
    return merge(learn$, search$, tell$)
  }
