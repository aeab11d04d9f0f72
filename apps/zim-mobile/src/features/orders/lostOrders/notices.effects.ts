import i18next from 'i18next'
import { filter, firstValueFrom, ignoreElements, merge, race, tap } from 'rxjs'
import type { SearchEnd } from '@veltra/api/findLost'
import { ofType, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { applyOutcome } from '@veltra/order-form/outcome'
import { orderLost, orderSearchEnded } from '@veltra/order-form/sentOrders/actions'
import {
  isFound,
  notedOrders$,
  type ListedOrder,
  type SentOrder,
  type Venue,
} from '@veltra/order-form/sentOrders/notes'
import type { TradedMarket } from '@veltra/orders/describeTrade'
import { showOrderChanged } from '@veltra/orders/edit/notices'
import { maskRefId } from '@veltra/orders/maskRefId'
import { showDialog } from '@veltra/platform/dialogs'
import { showFuturesOrderPlaced } from '../futures/orderToasts'
import { showOrderPlaced } from '../ticket/orderToasts'

/** The change of an open order is told in words of its own. */
const getTexts = ({ replaces }: SentOrder) => (replaces ? 'LostChange' : 'LostOrder')

type ShowPlaced = (listed: ListedOrder, order: SentOrder, state: RootState) => void

const SHOW_PLACED: Readonly<Record<Venue, ShowPlaced>> = {
  spot: (listed, { replaces, summary }, state) =>
    replaces
      ? showOrderChanged(listed, summary as TradedMarket, state)
      : showOrderPlaced(listed, { summary: summary as TradeDetails }, state),
  futures: ({ outcome }, order, state) =>
    showFuturesOrderPlaced(
      { getState: () => state },
      { outcome, order: applyOutcome(order.summary as FuturesOrderSummary, outcome) },
    ),
}

/** More than these say less. */
const MOST_NAMED = 3

const nameCandidate = ({ description, outcome }: ListedOrder) => description || maskRefId(outcome.orderId)

const explain = (end: Exclude<SearchEnd<ListedOrder>, { name: 'found' }>, texts: string) => {
  const orders =
    end.name === 'unclear' ? end.candidates.slice(0, MOST_NAMED).map(nameCandidate).join(', ') : ''
  return i18next.t(`${texts}.${end.name}.${orders ? 'candidates' : 'message'}`, { orders })
}

/** Tells who has lost the answer to an order that it is looked for, and what has become of it. */
export const tellLostOrders$: Effect = (action$, state$) => {
  const tellSearch$ = action$.pipe(
    ofType(orderLost),
    tap(({ payload: { order } }) => {
      // Its answer may come after all, to the tab that has sent it.
      const isKnown$ = notedOrders$.pipe(
        filter(orders => !orders.some(({ name, end }) => name === order.name && !end)),
      )
      void showDialog({
        title: i18next.t(`${getTexts(order)}.searching.title`),
        message: i18next.t(`${getTexts(order)}.searching.message`),
        until: firstValueFrom(race(isKnown$, sessionChange$), { defaultValue: undefined }),
      })
    }),
  )
  const tellEnd$ = action$.pipe(
    ofType(orderSearchEnded),
    tap(({ payload: { order, end } }) => {
      if (end.name === 'found') return SHOW_PLACED[order.venue](end.found, order, state$.value)
      // Very late lists may still show it.
      const isFound$ = notedOrders$.pipe(
        filter(orders => orders.some(it => it.name === order.name && isFound(it))),
      )
      void showDialog({
        title: i18next.t(`${getTexts(order)}.${end.name}.title`),
        message: explain(end, getTexts(order)),
        until: firstValueFrom(race(isFound$, sessionChange$)),
      })
    }),
  )
  return merge(tellSearch$, tellEnd$).pipe(ignoreElements())
}
