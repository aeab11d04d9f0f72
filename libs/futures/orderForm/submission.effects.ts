import type { SchedulerLike } from 'rxjs'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { FuturesApiService } from '../api/FuturesApiService'
import { getErrorKey, refuseOnErrors } from '../api/getErrorKey'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { futuresResetSession } from '../slice/actions'
import * as actions from './actions'
import { ALREADY_PLACED, OUTCOME_UNKNOWN } from './constants'
import { cleanSendOrderPayload } from './payload'
import {
  activeFuturesCreateOrderFormSelector,
  activeFuturesInstrumentSelector,
  futuresCreateOrderActiveInstrumentSelector,
} from './selectors'

/** The session at the venue can end before the main one. */
export const renewEndedSession = (error: unknown) =>
  error instanceof ApiError && error.code === 401 ? [futuresResetSession()] : []

const setOrderId = (state: RootState, instrument: string, cliOrdId: string | null) => {
  const form = state.futuresCreateOrder.orderForms[instrument]
  return form && form.cliOrdId !== cliOrdId
    ? [actions.setFuturesOrderFormInstrumentState(instrument, { ...form, cliOrdId })]
    : []
}

const trackFailure = (state: RootState, message: string) =>
  trackEvent('Order Create Failed', {
    ...activeFuturesCreateOrderFormSelector(state),
    product: 'futures',
    message,
  })

/**
 * Sends the order of the active form. Its id stays in the form until the outcome is known: whoever tries again then sends
 * the same order, which the exchange takes only once.
 */
export const createFuturesSubmission = (
  client: Pick<FuturesApiService, 'sendOrder'>,
  scheduler?: SchedulerLike,
): Effect => {
  /** The market of the order that is under way; the user may have moved on to another. */
  let sentFor = ''

  return createMoneyEpic(
    actions.submitFuturesOrder,
    async (_action, state, signal) => {
      const instrument = activeFuturesInstrumentSelector(state)
      const form = activeFuturesCreateOrderFormSelector(state)
      if (!instrument || !form) throw new ApiError('', 400)
      const { symbol, quantityDecimals, priceDecimals } = instrument
      const order = cleanSendOrderPayload(symbol, form, quantityDecimals, priceDecimals)
      return refuseOnErrors(await client.sendOrder(order, signal))
    },
    ({ orderEvents }, _action, state) => {
      const event = orderEvents?.[0]
      const order = event?.order ?? event?.orderPriorExecution
      trackEvent('Order Create Successful', { ...order, product: 'futures' })
      const keepsForms = persistOrderFormDetailsSelector(state)
      const isElsewhere = futuresCreateOrderActiveInstrumentSelector(state) !== sentFor
      return [
        ...(isElsewhere && !keepsForms
          ? [actions.setFuturesOrderFormInstrumentState(sentFor, {})]
          : setOrderId(state, sentFor, null)),
        actions.submitFuturesOrderSuccess(
          event?.orderTrigger?.uid ?? order?.orderId ?? null,
          keepsForms || isElsewhere,
        ),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: (_action, state) => {
        sentFor = futuresCreateOrderActiveInstrumentSelector(state) ?? ''
        const { cliOrdId } = activeFuturesCreateOrderFormSelector(state) ?? {}
        return [
          actions.submitFuturesOrderClearError(),
          ...setOrderId(state, sentFor, cliOrdId ?? createUniqueId()),
        ]
      },
      onRefused: (error, _action, state) => {
        const code = getErrorKey(error)
        trackFailure(state, code)
        // What stayed in the form would go out as one more order.
        const isDone = code === ALREADY_PLACED && !persistOrderFormDetailsSelector(state)
        return [
          ...(isDone
            ? [actions.setFuturesOrderFormInstrumentState(sentFor, {})]
            : setOrderId(state, sentFor, null)),
          actions.submitFuturesOrderError(code),
          ...renewEndedSession(error),
        ]
      },
      onUnknown: (_error, _action, state) => {
        trackFailure(state, OUTCOME_UNKNOWN)
        return [actions.submitFuturesOrderError(OUTCOME_UNKNOWN), fetchFuturesOrdersHistory()]
      },
    },
  )
}
