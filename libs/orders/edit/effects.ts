import type { SchedulerLike } from 'rxjs'
import { RefreshActions } from '@veltra/api/apiSlice'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { editOrder as sendEdit, getOpenOrders, getOrderHistory } from '@veltra/api/operations/orders'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import { createOrderEpic } from '@veltra/order-form/sentOrders/createOrderEpic'
import { readSpotOrder, toSpotOutcome } from '../form/outcome'
import { createNewRecordReader, type ListClient } from '../form/records'
import { getRefusalMessage } from '../form/refusal'
import { loadUntold } from '../openOrders/loadUntold'
import { editOrder, replaceOrder } from './actions'
import { compareEditOrderParams } from './compareEditOrderParams'

/** What analytics get for the reason when nobody knows what became of a change. */
const OUTCOME_UNKNOWN = 'EDIT_OUTCOME_UNKNOWN'

type Answer = Awaited<ReturnType<typeof sendEdit>>['data']['result']

interface ChangedOrder extends PlacedOrder {
  readonly answer: Answer
}

interface Client extends ListClient {
  send: typeof sendEdit
}

export const createEditEffects = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createOrderEpic<typeof editOrder, ChangedOrder>(
    ({ payload: { params, order } }, state) => ({
      venue: 'spot',
      market: params.pair,
      terms: {
        ...order,
        orderType: spotOpenOrdersSelector(state)?.[params.txid]?.type ?? '',
        size: params.volume,
        price: params.price,
        price2: params.price2,
      },
      replaces: params.txid,
    }),
    editOrder,
    async ({ payload: { params } }, state, signal) => {
      const open = spotOpenOrdersSelector(state)?.[params.txid]
      if (open) trackEvent('Edit Order Submit', compareEditOrderParams(open, params))
      const { data } = await client.send({
        payload: params,
        options: { signal },
        config: { segmentation: { feature: SEGMENTATION.Feature.SpotTrading } },
      })
      const answer = data.result
      const record = await readSpotOrder(answer.txid, createNewRecordReader(client))
      return {
        answer,
        description: record?.details.description ?? '',
        outcome: record ? toSpotOutcome(record) : { orderId: answer.txid, rest: 'unknown' },
      }
    },
    ({ answer, outcome }, _action, state) => {
      const { originaltxid, txid } = answer
      trackEvent('Edit Order Success', { ...answer })
      return [
        ...replaceOrder(originaltxid, txid),
        RefreshActions.markRequiringUpdate({ openOrders: true }),
        ...loadUntold(outcome, state),
      ]
    },
    {
      scheduler,
      onRefused: error => void trackEvent('Edit Order Error', { error: getRefusalMessage(error) }),
      onUnknown: () => void trackEvent('Edit Order Error', { error: OUTCOME_UNKNOWN }),
    },
  ),
]

export const editOrderEffects = createEditEffects({
  send: sendEdit,
  getOpen: getOpenOrders,
  getHistory: getOrderHistory,
})
