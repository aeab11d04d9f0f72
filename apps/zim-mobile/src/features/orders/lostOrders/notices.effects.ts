import i18next from 'i18next'
import { filter, firstValueFrom, ignoreElements, race, tap } from 'rxjs'
import { ofType, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { orderSought } from '@veltra/order-form/sentOrders/actions'
import { isOwn, notedOrders$, type SentOrder } from '@veltra/order-form/sentOrders/notes'
import type { ListedOrder } from '@veltra/order-form/sentOrders/OrderTerms'
import { showOrderChanged } from '@veltra/orders/edit/notices'
import { getAppState } from '@veltra/platform/appState'
import { showDialog } from '@veltra/platform/dialogs'
import { showOrderPlaced } from '../ticket/orderToasts'
import { describeOrder } from './describeOrder'

const showFound = ({ terms, outcome }: ListedOrder, { market, replaces }: SentOrder, state: RootState) => {
  const placed = { outcome, description: describeOrder(terms, market, state) }
  if (replaces) showOrderChanged(placed, terms, state)
  else showOrderPlaced(placed, { ...terms, ioc: terms.orderType === 'ioc' }, state)
}

/** More than these say less. */
const MOST_NAMED = 3

const showSearch = (
  { name, market, terms, replaces, end }: SentOrder,
  news: readonly ListedOrder[],
  state: RootState,
) => {
  const texts = `${replaces ? 'LostChange' : 'LostOrder'}.${end ? 'missing' : 'searching'}`
  const orders = news.slice(0, MOST_NAMED).map(order => describeOrder(order.terms, market, state))
  const isOver$ = notedOrders$.pipe(
    filter(noted => !noted.some(order => order.name === name && order.end?.name === end?.name)),
  )
  void showDialog({
    title: i18next.t(`${texts}.title`),
    message: [
      describeOrder(terms, market, state),
      i18next.t(`${texts}.message`),
      ...(orders.length > 0 ? [i18next.t('LostOrder.news', { orders: orders.join('; ') })] : []),
    ].join('\n\n'),
    until: firstValueFrom(race(isOver$, sessionChange$), { defaultValue: undefined }),
  })
}

/** Tells who has lost the answer to an order that it is looked for, and what the exchange shows of it. */
export const tellLostOrders$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(orderSought),
    filter(({ payload }) => isOwn(payload.order) || getAppState() === 'active'),
    tap(({ payload: { order } }) => {
      const { end } = order
      if (end?.name === 'found') showFound(end.found, order, state$.value)
      else showSearch(order, end?.candidates ?? [], state$.value)
    }),
    ignoreElements(),
  )
