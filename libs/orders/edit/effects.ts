import { omit } from 'es-toolkit/object'
import type { SchedulerLike } from 'rxjs'
import { BalancesActions, OpenOrdersActions, RefreshActions } from '@veltra/api/apiSlice'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { convertIAPIErrorToEAPIError } from '@veltra/api/errorCodes'
import { editOrder as sendEdit } from '@veltra/api/operations/orders'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import { clearErrors, EDIT_OUTCOME_UNKNOWN, editOrder, setError, successEditOrder } from './actions'
import { compareEditOrderParams } from './compareEditOrderParams'

/** An error without words must not look like none. */
const getMessage = (error: unknown) =>
  (convertIAPIErrorToEAPIError(error) as Partial<Error>).message || 'Generic'

export const createEditEffects = (send: typeof sendEdit, scheduler?: SchedulerLike): readonly Effect[] => [
  createMoneyEpic(
    editOrder,
    ({ payload: { params } }, _state, signal) =>
      send({
        payload: params,
        options: { signal },
        config: { segmentation: { feature: SEGMENTATION.Feature.SpotTrading } },
      }),
    ({ data: { result } }, _action, state) => {
      const { originaltxid, txid } = result
      const openOrders = spotOpenOrdersSelector(state) ?? {}
      trackEvent('Edit Order Success', { ...result })
      return [
        ...(openOrders[originaltxid]
          ? [OpenOrdersActions.storeOpenOrders(omit(openOrders, [originaltxid]))]
          : []),
        successEditOrder(originaltxid, txid),
        RefreshActions.markRequiringUpdate({ openOrders: true }),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { params } }, state) => {
        const order = spotOpenOrdersSelector(state)?.[params.txid]
        if (order) trackEvent('Edit Order Submit', compareEditOrderParams(order, params))
        return clearErrors(params.txid)
      },
      onRefused: (error, { payload: { params } }) => {
        const message = getMessage(error)
        trackEvent('Edit Order Error', { error: message })
        return setError(params.txid, message)
      },
      onUnknown: (_error, { payload: { params } }) => {
        trackEvent('Edit Order Error', { error: EDIT_OUTCOME_UNKNOWN })
        return [
          setError(params.txid, EDIT_OUTCOME_UNKNOWN),
          OpenOrdersActions.resubscribe(),
          OpenOrdersActions.fetchDirect(),
          BalancesActions.fetchDirect(),
        ]
      },
    },
  ),
]

export const editOrderEffects = createEditEffects(sendEdit)
