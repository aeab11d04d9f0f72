import { isEqual } from 'es-toolkit/predicate'
import {
  asyncScheduler,
  combineLatest,
  debounceTime,
  defer,
  distinct,
  distinctUntilChanged,
  EMPTY,
  filter,
  firstValueFrom,
  ignoreElements,
  map,
  merge,
  mergeMap,
  startWith,
  switchMap,
  tap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { findLost, type Look } from '@veltra/api/findLost'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { appState$, getAppState } from '@veltra/platform/appState'
import { userHashSelector } from '@veltra/user-account/identity'
import { orderSought } from './actions'
import { isFound, isOfUser, isOwn, notedOrders$, sentOrders, type SentOrder, type Venue } from './notes'
import { areSameTerms, type ListedOrder } from './OrderTerms'

interface VenueOrders {
  /** The user's orders of a market: the open ones, and those that ended last. */
  readonly list: (market: string) => Promise<readonly ListedOrder[]>
  /** Loads what may show them. */
  readonly load: () => readonly Action[]
  /** The exchange has it, so that its form makes room for the next one, or the order that it replaces goes. */
  readonly settle: (order: SentOrder, found: ListedOrder, state: RootState) => readonly Action[]
}

/** The answer to an order of another tab may still come for so long. */
const PATIENCE_WITH_TABS_IN_MS = 65_000
/** The device's clock may be ahead of the exchange's while nobody knows by how much. */
const TOLERANCE_IN_MS = 60_000

/** Other tabs look for it themselves, and what is told here meanwhile nobody would see. */
const untilInFront = () =>
  firstValueFrom(
    appState$.pipe(
      startWith(getAppState()),
      filter(state => state === 'active'),
    ),
  )

/** Takes for a lost order only what agrees with it in all its terms. What is new beside that the user has to judge. */
const noteFound = (lost: readonly SentOrder[], listed: readonly ListedOrder[]): Look<ListedOrder> => {
  const since = Math.min(...lost.map(({ sentAt }) => sentAt)) - TOLERANCE_IN_MS
  const isNew = ({ openedAt, outcome }: ListedOrder) =>
    openedAt >= since && !sentOrders.isTold(outcome.orderId)
  const isOpen = (id?: string) =>
    listed.some(({ outcome }) => outcome.orderId === id && outcome.rest === 'waits')
  for (const { name, terms, replaces } of lost) {
    const found = listed.find(order => isNew(order) && areSameTerms(terms, order.terms))
    if (found && !isOpen(replaces)) {
      sentOrders.tell(found.outcome.orderId)
      sentOrders.end([name], { name: 'found', found })
    }
  }
  return { candidates: listed.filter(isNew) }
}

/** Looks for the orders of a venue whose answers were lost, in this tab or another one, and tells what its lists show. */
export const createOrderSearch =
  (venue: Venue, { list, load, settle }: VenueOrders, scheduler: SchedulerLike = asyncScheduler): Effect =>
  (_action$, state$) =>
    defer(() => {
      // The page before this one has told of these. Whoever places the next order is asked first.
      const ended = new Set(sentOrders.all().flatMap(({ name, end }) => (end ? [name] : [])))
      const user$ = state$.pipe(
        map(state => userHashSelector(state) ?? ''),
        distinctUntilChanged(),
      )
      const orders$ = combineLatest([notedOrders$, user$]).pipe(
        // With the session, the orders and their user go one after the other.
        debounceTime(0, scheduler),
        map(([orders, user]) =>
          orders.filter(order => order.venue === venue && isOfUser(order, user) && !ended.has(order.name)),
        ),
      )

      const look = async (market: string, lost: readonly SentOrder[]) => {
        await untilInFront()
        const listed = await list(market)
        const isAwaited = sentOrders.all().some(order => order.market === market && !order.isLost)
        if (isAwaited) throw new Error('One of these may be an order whose answer is still to come')
        return noteFound(lost, listed)
      }
      const search = (market: string) =>
        orders$.pipe(
          map(orders => orders.filter(order => order.market === market && order.isLost && !isFound(order))),
          distinctUntilChanged(isEqual, orders => orders.map(({ name }) => name)),
          switchMap(lost =>
            lost.length > 0
              ? findLost(() => look(market, lost), scheduler).pipe(
                  tap(end =>
                    sentOrders.end(
                      lost.map(({ name }) => name),
                      end,
                    ),
                  ),
                )
              : EMPTY,
          ),
          ignoreElements(),
        )
      const search$ = orders$.pipe(
        mergeMap(orders => orders.map(({ market }) => market)),
        distinct(),
        mergeMap(search),
      )
      // Those of earlier users as well: no look counts while an order of its market is awaited.
      const lose$ = notedOrders$.pipe(
        mergeMap(orders => orders.filter(order => !order.isLost && !isOwn(order))),
        distinct(({ name }) => name),
        mergeMap(({ name }) =>
          timer(PATIENCE_WITH_TABS_IN_MS, scheduler).pipe(tap(() => sentOrders.markLost(name))),
        ),
        ignoreElements(),
      )
      const news$ = orders$.pipe(
        mergeMap(orders => orders.filter(({ isLost }) => isLost)),
        distinct(({ name, end }) => `${name} ${end?.name}`),
        mergeMap(order => [
          ...(order.end?.name === 'found' ? settle(order, order.end.found, state$.value) : []),
          ...load(),
          orderSought(order),
        ]),
      )
      return merge(search$, lose$, news$)
    })
