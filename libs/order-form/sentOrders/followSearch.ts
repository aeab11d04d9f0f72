import { filter, merge, mergeMap } from 'rxjs'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { orderLost, orderSearchEnded } from './actions'
import type { ListedOrder, SentOrder, Venue } from './notes'

interface Following {
  /** What may show the order: loaded as the search begins, and as it ends. */
  readonly load: () => readonly Action[]
  /** The exchange has it, so that its form makes room for the next one, or the order that it replaces goes. */
  readonly settle: (order: SentOrder, found: ListedOrder, state: RootState) => readonly Action[]
}

export const followOrderSearch =
  (venue: Venue, { load, settle }: Following): Effect =>
  (action$, state$) =>
    merge(
      action$.pipe(
        ofType(orderLost),
        filter(({ payload }) => payload.order.venue === venue),
        mergeMap(load),
      ),
      action$.pipe(
        ofType(orderSearchEnded),
        filter(({ payload }) => payload.order.venue === venue),
        mergeMap(({ payload: { order, end } }) => [
          ...(end.name === 'found' ? settle(order, end.found, state$.value) : []),
          ...load(),
        ]),
      ),
    )
