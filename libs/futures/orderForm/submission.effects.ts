import { withTimeout } from 'es-toolkit/promise'
import type { SchedulerLike } from 'rxjs'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { attemptSelector, beginAttempt, endAttempt } from '@veltra/order-form/attempts'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import type { FuturesApiService, SendOrderAnswer } from '../api/FuturesApiService'
import { getErrorKey, refuseOnErrors } from '../api/getErrorKey'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { futuresResetSession } from '../slice/actions'
import { transformFuturesOrdersResponse } from '../symbols/orderHistory'
import * as actions from './actions'
import { ALREADY_PLACED, OUTCOME_UNKNOWN } from './constants'
import { getFuturesWish, type ReviewedFuturesOrder } from './reviewedOrder'

/** The session at the venue can end before the main one. */
export const renewEndedSession = (error: unknown) =>
  error instanceof ApiError && error.code === 401 ? [futuresResetSession()] : []

const trackFailure = ({ request }: ReviewedFuturesOrder, message: string) =>
  trackEvent('Order Create Failed', { ...request, product: 'futures', message })

const clearForm = ({ instrument }: ReviewedFuturesOrder, state: RootState) =>
  persistOrderFormDetailsSelector(state) ? [] : [actions.resetFuturesOrderForm(instrument)]

type Client = Pick<FuturesApiService, 'sendOrder' | 'getOrders'>

/** Nobody waits longer to hear that an order was placed before. */
const PATIENCE_IN_MS = 3000
const LATEST = { count: 30 }

/** Whether the order of this name has ended before any of it was traded. As long as nobody says so, it has not. */
const hasEndedUntraded = async (name: string, client: Client) => {
  const page = await withTimeout(() => client.getOrders(LATEST), PATIENCE_IN_MS).catch(() => undefined)
  const events = page ? transformFuturesOrdersResponse(page) : []
  return events.some(
    ({ clientId, event, filled }) => clientId === name && event === 'OrderCancelled' && Number(filled) === 0,
  )
}

/**
 * Sends an order as it was reviewed. It keeps its name until the outcome is known: whoever tries again then sends the same
 * order, which the exchange takes only once.
 */
export const createFuturesSubmission = (client: Client, scheduler?: SchedulerLike): Effect =>
  createMoneyEpic(
    actions.submitFuturesOrder,
    async ({ payload: { order } }, state, signal) => {
      const place = async (cliOrdId: string | undefined): Promise<SendOrderAnswer> => {
        try {
          return refuseOnErrors(await client.sendOrder({ ...order.request, cliOrdId }, signal))
        } catch (error) {
          const isKnown = !!cliOrdId && getErrorKey(error) === ALREADY_PLACED
          // Whoever has canceled the first one asks for another. Its name follows from the first, so that it is taken once, too.
          if (isKnown && (await hasEndedUntraded(cliOrdId, client))) return place(`${cliOrdId}-next`)
          throw error
        }
      }
      return place(attemptSelector(state, getFuturesWish(order))?.name)
    },
    ({ orderEvents }, { payload: { order } }, state) => {
      const event = orderEvents?.[0]
      const record = event?.order ?? event?.orderPriorExecution
      trackEvent('Order Create Successful', { ...record, product: 'futures' })
      return [
        endAttempt(getFuturesWish(order)),
        ...clearForm(order, state),
        actions.submitFuturesOrderSuccess(event?.orderTrigger?.uid ?? record?.orderId ?? null),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { order } }) => [
        actions.submitFuturesOrderClearError(),
        beginAttempt(getFuturesWish(order)),
      ],
      onRefused: (error, { payload: { order } }, state) => {
        const code = getErrorKey(error)
        trackFailure(order, code)
        return [
          endAttempt(getFuturesWish(order)),
          // What stayed in the form would go out as one more order.
          ...(code === ALREADY_PLACED ? clearForm(order, state) : []),
          actions.submitFuturesOrderError(code),
          ...renewEndedSession(error),
        ]
      },
      onUnknown: (_error, { payload: { order } }) => {
        trackFailure(order, OUTCOME_UNKNOWN)
        return [actions.submitFuturesOrderError(OUTCOME_UNKNOWN), fetchFuturesOrdersHistory()]
      },
    },
  )
