import type { SchedulerLike } from 'rxjs'
import { BalancesActions, OpenOrdersActions, RefreshActions } from '@veltra/api/apiSlice'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { editOrder as sendEdit, readOrder } from '@veltra/api/operations/orders'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import { successEditOrder, type PlacedOrder } from '@veltra/order-form/draft/actions'
import { sentOrders } from '@veltra/order-form/sentOrders/notes'
import { readSpotOrder, toSpotOutcome } from '../form/outcome'
import { getRefusalMessage } from '../form/refusal'
import { editOrder } from './actions'
import { compareEditOrderParams } from './compareEditOrderParams'

/** What analytics get for the reason when nobody knows what became of a change. */
const OUTCOME_UNKNOWN = 'EDIT_OUTCOME_UNKNOWN'

type Answer = Awaited<ReturnType<typeof sendEdit>>['data']['result']

interface ChangedOrder extends PlacedOrder {
  readonly answer: Answer
}

interface Client {
  send: typeof sendEdit
  read: typeof readOrder
}

export const createEditEffects = ({ send, read }: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createMoneyEpic(
    editOrder,
    async ({ payload: { params } }, _state, signal): Promise<ChangedOrder> => {
      const { data } = await send({
        payload: params,
        options: { signal },
        config: { segmentation: { feature: SEGMENTATION.Feature.SpotTrading } },
      })
      const answer = data.result
      const record = await readSpotOrder(answer.txid, read)
      return {
        answer,
        description: record?.details.description ?? '',
        outcome: record ? toSpotOutcome(record) : { orderId: answer.txid, rest: 'unknown' },
      }
    },
    ({ answer }) => {
      const { originaltxid, txid } = answer
      sentOrders.tell(originaltxid, txid)
      trackEvent('Edit Order Success', { ...answer })
      return [
        successEditOrder(originaltxid, txid),
        OpenOrdersActions.removeOrders([originaltxid]),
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
