import type { SchedulerLike } from 'rxjs'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { attemptSelector, beginAttempt, endAttempt } from '@veltra/order-form/attempts'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { applyOutcome, hasTraded, isUnfilled, type OrderOutcome } from '@veltra/order-form/outcome'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { FuturesApiService, SendOrderAnswer } from '../api/FuturesApiService'
import { getErrorKey, refuseOnErrors } from '../api/getErrorKey'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { readFuturesOutcome, type OutcomeClient } from '../trading/outcome'
import * as actions from './actions'
import { OUTCOME_UNKNOWN } from './constants'
import { findKnownOrders, findSentOrder } from './earlierOrder'
import { getFuturesWish, type PlacedFuturesOrder, type ReviewedFuturesOrder } from './reviewedOrder'

const trackFailure = ({ request }: ReviewedFuturesOrder, message: string) =>
  trackEvent('Order Create Failed', { ...request, product: 'futures', message })

/** Makes room for the next order. What the user has entered since belongs to that one. */
const clearForm = ({ instrument, form }: ReviewedFuturesOrder, state: RootState) => {
  const { orderForms, activeInstrument, focusedControl } = state.futuresCreateOrder
  const isInField = activeInstrument === instrument && focusedControl !== null
  const isUntouched = orderForms[instrument] === form && !isInField
  return isUntouched && !persistOrderFormDetailsSelector(state)
    ? [actions.resetFuturesOrderForm(instrument)]
    : []
}

type Client = OutcomeClient & Pick<FuturesApiService, 'sendOrder'>

const AT_ONCE: readonly string[] = ['market', 'ioc']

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
  return readFuturesOutcome(orderId, client, outcome => {
    if (AT_ONCE.includes(request.orderType)) return outcome.rest !== 'waits'
    return !orderPriorExecution || hasTraded(outcome)
  })
}

/** Where nobody can look, the refusal of a first try still holds, but not that of a second. */
const findEarlier = async (
  { request }: ReviewedFuturesOrder,
  attempt: NonNullable<ReturnType<typeof attemptSelector>>,
  client: Client,
) => {
  const search = findSentOrder(request, attempt, client)
  return attempt.isRepeated ? search : search.catch(() => undefined)
}

/** Places an order under a name by which the venue takes it only once. */
const place = async (order: ReviewedFuturesOrder, cliOrdId: string, client: Client, signal: AbortSignal) =>
  readAnswer(order, refuseOnErrors(await client.sendOrder({ ...order.request, cliOrdId }, signal)), client)

/**
 * Sends an order as it was reviewed. It keeps its name until the outcome is known: whoever tries again then sends the same
 * order, which the venue takes only once.
 */
export const createFuturesSubmission = (client: Client, scheduler?: SchedulerLike): Effect =>
  createMoneyEpic(
    actions.submitFuturesOrder,
    async ({ payload: { order } }, state, signal): Promise<PlacedFuturesOrder> => {
      const attempt = attemptSelector(state, getFuturesWish(order))
      const tell = (outcome: OrderOutcome, isRepeated = false) => ({
        order: applyOutcome(order.summary, outcome),
        outcome,
        isRepeated,
      })
      try {
        return tell(await place(order, attempt?.name ?? createUniqueId(), client, signal))
      } catch (error) {
        // The venue may have refused it because it has it already: from an earlier try, or as a browser has sent it twice.
        const earlier = attempt && isRefusal(error) && (await findEarlier(order, attempt, client))
        if (!earlier) throw error
        if (!isUnfilled(earlier)) return tell(earlier, true)
        // Whoever has canceled the first one asks for another.
        if (!attempt.isRepeated) throw error
        return tell(await place(order, createUniqueId(), client, signal))
      }
    },
    ({ outcome }, { payload: { order } }, state) => [
      endAttempt(getFuturesWish(order)),
      ...clearForm(order, state),
      actions.submitFuturesOrderSuccess(outcome.orderId || null),
    ],
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { order } }, state) =>
        beginAttempt(getFuturesWish(order), findKnownOrders(order.request, state)),
      onRefused: (error, { payload: { order } }) => {
        trackFailure(order, getErrorKey(error))
        return endAttempt(getFuturesWish(order))
      },
      onUnknown: (_error, { payload: { order } }) => {
        trackFailure(order, OUTCOME_UNKNOWN)
        return [fetchFuturesOrdersHistory()]
      },
    },
  )
