import type { SchedulerLike } from 'rxjs'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { applyOutcome, type OrderOutcome } from '@veltra/order-form/outcome'
import { followOrderSearch } from '@veltra/order-form/sentOrders/followSearch'
import { knownOrders } from '@veltra/order-form/sentOrders/knownOrders'
import { sentOrders } from '@veltra/order-form/sentOrders/notes'
import { createOrderSearch } from '@veltra/order-form/sentOrders/search.effects'
import { userHashSelector } from '@veltra/user-account/identity'
import type { FuturesApiService, SendOrderAnswer } from '../api/FuturesApiService'
import { getErrorKey, readRefusal, refuseOnErrors } from '../api/getErrorKey'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { readNewOutcome, type OutcomeClient } from '../trading/outcome'
import { futuresOpenOrdersByInstrumentSelector, futuresTradesByInstrumentSelector } from '../slice/orders'
import * as actions from './actions'
import { clearForm } from './clearForm'
import { OUTCOME_UNKNOWN } from './constants'
import { createMarketOrders } from './listMarketOrders'
import { isSameFuturesForm, type PlacedFuturesOrder, type ReviewedFuturesOrder } from './reviewedOrder'
import type { FuturesOrderForm } from './state'

const trackFailure = ({ request }: ReviewedFuturesOrder, message: string) =>
  trackEvent('Order Create Failed', { ...request, product: 'futures', message })

type Client = OutcomeClient & Pick<FuturesApiService, 'sendOrder'>

const readAnswer = async (
  { request }: ReviewedFuturesOrder,
  { orderEvents }: SendOrderAnswer,
  client: Client,
): Promise<OrderOutcome> => {
  const { order, orderPriorExecution, orderTrigger } = orderEvents?.[0] ?? {}
  const record = order ?? orderPriorExecution
  const orderId = orderTrigger?.uid ?? record?.orderId
  trackEvent('Order Create Successful', { ...record, product: 'futures' })
  if (!orderId) return { orderId: '', rest: 'unknown' }
  return readNewOutcome(orderId, client, request, !!orderPriorExecution)
}

/** The venue takes no second order of that name: it has this one already, as browsers send some requests twice. */
const DUPLICATES: readonly unknown[] = ['DUPLICATE_CLIENT_ORDER_ID', 'CLIENT_ORDER_ID_IN_USE']

const failUnknownOnDuplicate = (error: unknown): never => {
  throw DUPLICATES.includes(readRefusal(error)) ? new Error(OUTCOME_UNKNOWN) : error
}

const noteOrder = (name: string, order: ReviewedFuturesOrder, state: RootState) => {
  const { instrument, form, summary, request } = order
  const live = [
    ...futuresOpenOrdersByInstrumentSelector(state, { instrument }).map(({ orderId }) => orderId),
    ...futuresTradesByInstrumentSelector(state, { instrument }).map(trade => trade.order_transaction_id),
  ]
  sentOrders.note({
    name,
    venue: 'futures',
    user: userHashSelector(state) ?? '',
    market: instrument,
    side: request.side,
    size: String(request.size),
    form,
    summary,
    known: knownOrders.of(instrument, live),
  })
}

/** Sends an order once, as it was reviewed. */
const createSubmission = (client: Client, scheduler?: SchedulerLike): Effect =>
  createMoneyEpic(
    actions.submitFuturesOrder,
    async ({ payload: { order, name } }, _state, signal): Promise<PlacedFuturesOrder> => {
      const answer = await client
        .sendOrder({ ...order.request, cliOrdId: name }, signal)
        .then(refuseOnErrors)
        .catch(failUnknownOnDuplicate)
      const outcome = await readAnswer(order, answer, client)
      return { order: applyOutcome(order.summary, outcome), outcome }
    },
    ({ outcome }, { payload: { order, name } }, state) => {
      sentOrders.tell(outcome.orderId)
      sentOrders.drop(name)
      return [
        ...clearForm(order.instrument, form => form === order.form, state),
        actions.submitFuturesOrderSuccess(outcome.orderId || null),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { order, name } }, state) => noteOrder(name, order, state),
      onRefused: (error, { payload: { order, name } }) => {
        sentOrders.drop(name)
        trackFailure(order, getErrorKey(error))
      },
      // The search for it tells the user, and the next order waits for nothing.
      onUnknown: (_error, { payload: { order, name } }) => {
        sentOrders.markLost(name)
        trackFailure(order, OUTCOME_UNKNOWN)
        return []
      },
    },
  )

const followSearch$ = followOrderSearch('futures', {
  load: () => [fetchFuturesOrdersHistory()],
  settle: ({ market, form: sent }, _found, state) =>
    clearForm(market, form => isSameFuturesForm(sent as FuturesOrderForm, form), state),
})

export const createFuturesSubmission = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createSubmission(client, scheduler),
  createOrderSearch('futures', createMarketOrders(client), scheduler),
  followSearch$,
]
