import {
  defer,
  distinct,
  filter,
  first,
  groupBy,
  ignoreElements,
  map,
  mergeMap,
  startWith,
  switchMap,
  takeUntil,
  tap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { sessionChange$ } from '@veltra/framework/session'
import { appState$, getAppState } from '@veltra/platform/appState'
import { orderSearchEnded } from './actions'
import { isAwaitedHere, isOwn, sentOrders, type SentOrder } from './notes'

type Orders = Observable<readonly SentOrder[]>
type EndedOrder = SentOrder & Required<Pick<SentOrder, 'end'>>

const hasEnd = (order: SentOrder): order is EndedOrder => !!order.end
const isTold = ({ end, toldEnd }: SentOrder) => !!end && end.name === toldEnd
const keyOf = ({ name, end }: EndedOrder) => `${name} ${end.name}`

const ifInFront$ = defer(() =>
  appState$.pipe(
    startWith(getAppState()),
    first(state => state === 'active'),
  ),
)

/**
 * Tells how the search for an order has ended, in the tab that has sent it and in the one that the user looks at. What ends
 * while nobody looks waits until somebody does, and only the last word on each order counts.
 */
export const tellEnds = (orders$: Orders) =>
  defer(() => {
    // The page before this one has told it.
    const toldBefore = new Set(sentOrders.all().filter(isTold).filter(hasEnd).map(keyOf))
    const tell = (order: EndedOrder) => {
      const wasInFront = getAppState() === 'active'
      const isHeard = () => sentOrders.all().some(({ name, toldEnd }) => name === order.name && !!toldEnd)
      return ifInFront$.pipe(
        filter(() => isOwn(order) || wasInFront || !isHeard()),
        tap(() => sentOrders.markTold(order.name, order.end.name)),
        map(() => orderSearchEnded(order, order.end)),
        takeUntil(sessionChange$),
      )
    }
    return orders$.pipe(
      mergeMap(orders => orders.filter(hasEnd).filter(order => !isAwaitedHere(order))),
      distinct(keyOf, sessionChange$),
      filter(order => !toldBefore.has(keyOf(order))),
      groupBy(({ name }) => name),
      mergeMap(ends$ => ends$.pipe(switchMap(tell))),
    )
  })

/** Other tabs hear of it within that time; an order that wasn't found may still turn up, and the next one asks first. */
const LIFETIME_IN_MS = { found: 60_000, missing: 5 * 60_000, unclear: 5 * 60_000 }

export const forgetOldEnds = (orders$: Orders, scheduler: SchedulerLike) =>
  orders$.pipe(
    mergeMap(orders => orders.filter(hasEnd).filter(isTold)),
    distinct(keyOf, sessionChange$),
    groupBy(({ name }) => name),
    mergeMap(ends$ =>
      ends$.pipe(
        switchMap(({ name, end }) =>
          timer(LIFETIME_IN_MS[end.name], scheduler).pipe(
            tap(() => sentOrders.drop(name)),
            takeUntil(sessionChange$),
          ),
        ),
      ),
    ),
    ignoreElements(),
  )
