import type { SchedulerLike } from 'rxjs'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import { applyOutcome, type OrderOutcome } from '@veltra/order-form/outcome'
import { createOrderEpic } from '@veltra/order-form/sentOrders/createOrderEpic'
import { createOrderSearch } from '@veltra/order-form/sentOrders/search.effects'
import type { FuturesApiService, SendOrderAnswer } from '../api/FuturesApiService'
import { getErrorKey, readRefusal, refuseOnErrors } from '../api/getErrorKey'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { readNewOutcome, type OutcomeClient } from '../trading/outcome'
import * as actions from './actions'
import { clearForm } from './clearForm'
import { OUTCOME_UNKNOWN } from './constants'
import { createMarketOrders, getTerms } from './listMarketOrders'
import { isSameFuturesForm, type PlacedFuturesOrder, type ReviewedFuturesOrder } from './reviewedOrder'
import type { FuturesOrderForm } from './state'

const fail = ({ request }: ReviewedFuturesOrder, message: string) => {
  trackEvent('Order Create Failed', { ...request, product: 'futures', message })
  return actions.submitFuturesOrderError(message)
}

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
  return readNewOutcome(orderId, client, request, { hasMetOthers: !!orderPriorExecution })
}

/** The venue takes no second order of that name: it has this one already, as browsers send some requests twice. */
const DUPLICATES: readonly unknown[] = ['DUPLICATE_CLIENT_ORDER_ID', 'CLIENT_ORDER_ID_IN_USE']

const failUnknownOnDuplicate = (error: unknown): never => {
  throw DUPLICATES.includes(readRefusal(error)) ? new Error(OUTCOME_UNKNOWN) : error
}

/** Sends an order once, as it was reviewed. */
const createSubmission = (client: Client, scheduler?: SchedulerLike): Effect =>
  createOrderEpic<typeof actions.submitFuturesOrder, PlacedFuturesOrder>(
    ({ payload: { order } }) => ({
      venue: 'futures',
      market: order.instrument,
      terms: getTerms(order.request),
      form: order.form,
    }),
    actions.submitFuturesOrder,
    async ({ payload: { order, name } }, _state, signal) => {
      const answer = await client
        .sendOrder({ ...order.request, cliOrdId: name }, signal)
        .then(refuseOnErrors)
        .catch(failUnknownOnDuplicate)
      const outcome = await readAnswer(order, answer, client)
      return { order: applyOutcome(order.summary, outcome), outcome }
    },
    ({ outcome }, { payload: { order } }, state) => [
      ...clearForm(order.instrument, form => form === order.form, state),
      actions.submitFuturesOrderSuccess(outcome.orderId || null),
    ],
    {
      scheduler,
      onRefused: (error, { payload: { order } }) => fail(order, getErrorKey(error)),
      onUnknown: (_error, { payload: { order } }) => fail(order, OUTCOME_UNKNOWN),
    },
  )

export const createFuturesSubmission = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createSubmission(client, scheduler),
  createOrderSearch(
    'futures',
    {
      list: createMarketOrders(client),
      load: () => [fetchFuturesOrdersHistory()],
      settle: ({ market, form: sent }, _found, state) =>
        clearForm(market, form => isSameFuturesForm(sent as FuturesOrderForm, form), state),
    },
    scheduler,
  ),
]
