import type { SchedulerLike } from 'rxjs'
import { BalancesActions, OpenOrdersActions, RefreshActions } from '@veltra/api/apiSlice'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { editOrder as sendEdit, readOrder } from '@veltra/api/operations/orders'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import { successEditOrder, type PlacedOrder } from '@veltra/order-form/draft/actions'
import { readSpotOrder, toSpotOutcome } from '../form/outcome'
import { getRefusalMessage } from '../form/refusal'
import { editOrder } from './actions'
import { compareEditOrderParams } from './compareEditOrderParams'

/** What analytics get for the reason when nobody knows what became of a change. */
const OUTCOME_UNKNOWN = 'EDIT_OUTCOME_UNKNOWN'

interface ChangedOrder extends PlacedOrder {
  readonly replacedId: string
}

interface Client {
  send: typeof sendEdit
  read: typeof readOrder
}

export const createEditEffects = ({ send, read }: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createMoneyEpic(
    editOrder,
    async ({ payload: { params } }, _state, signal): Promise<ChangedOrder> => {
      const { originaltxid: replacedId, txid } = (
        await send({
          payload: params,
          options: { signal },
          config: { segmentation: { feature: SEGMENTATION.Feature.SpotTrading } },
        })
      ).data.result
      const record = await readSpotOrder(txid, read)
      return {
        replacedId,
        description: record?.details.description ?? '',
        outcome: record ? toSpotOutcome(record) : { orderId: txid, rest: 'unknown' },
      }
    },
    ({ replacedId, outcome }) => {
      trackEvent('Edit Order Success', { originaltxid: replacedId, txid: outcome.orderId })
      return [
        successEditOrder(replacedId, outcome.orderId),
        OpenOrdersActions.removeOrders([replacedId]),
        RefreshActions.markRequiringUpdate({ openOrders: true }),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { params } }, state) => {
        const order = spotOpenOrdersSelector(state)?.[params.txid]
        if (order) trackEvent('Edit Order Submit', compareEditOrderParams(order, params))
        return []
      },
      onRefused: error => {
        trackEvent('Edit Order Error', { error: getRefusalMessage(error) })
        return []
      },
      onUnknown: () => {
        trackEvent('Edit Order Error', { error: OUTCOME_UNKNOWN })
        return [
          OpenOrdersActions.resubscribe(),
          OpenOrdersActions.fetchDirect(),
          BalancesActions.fetchDirect(),
        ]
      },
    },
  ),
]

export const editOrderEffects = createEditEffects({ send: sendEdit, read: readOrder })
