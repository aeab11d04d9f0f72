import type { SchedulerLike } from 'rxjs'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { attemptSelector, beginAttempt, endAttempt } from '@veltra/order-form/attempts'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import type { FuturesApiService } from '../api/FuturesApiService'
import { getErrorKey, refuseOnErrors } from '../api/getErrorKey'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { futuresResetSession } from '../slice/actions'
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

/**
 * Sends an order as it was reviewed. It keeps its name until the outcome is known: whoever tries again then sends the same
 * order, which the exchange takes only once.
 */
export const createFuturesSubmission = (
  client: Pick<FuturesApiService, 'sendOrder'>,
  scheduler?: SchedulerLike,
): Effect =>
  createMoneyEpic(
    actions.submitFuturesOrder,
    async ({ payload: { order } }, state, signal) => {
      const cliOrdId = attemptSelector(state, getFuturesWish(order))?.name
      return refuseOnErrors(await client.sendOrder({ ...order.request, cliOrdId }, signal))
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
