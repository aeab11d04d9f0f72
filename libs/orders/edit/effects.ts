import type { SchedulerLike } from 'rxjs'
import { RefreshActions } from '@veltra/api/apiSlice'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { editOrder as sendEdit, getOpenOrders, getOrderHistory } from '@veltra/api/operations/orders'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import { knownOrders } from '@veltra/order-form/sentOrders/knownOrders'
import { sentOrders } from '@veltra/order-form/sentOrders/notes'
import { userHashSelector } from '@veltra/user-account/identity'
import { readSpotOrder, toSpotOutcome } from '../form/outcome'
import { createNewRecordReader, type ListClient } from '../form/records'
import { getRefusalMessage } from '../form/refusal'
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

const noteChange = ({ name, params, order }: ReturnType<typeof editOrder>['payload'], state: RootState) => {
  const { txid, pair, volume } = params
  const open = spotOpenOrdersSelector(state) ?? {}
  // The order itself is none of those that may have taken its place.
  sentOrders.tell(txid)
  sentOrders.note({
    name,
    venue: 'spot',
    user: userHashSelector(state) ?? '',
    market: pair,
    side: order.tradeType,
    size: volume,
    replaces: txid,
    form: {},
    summary: order,
    known: knownOrders.of(pair, Object.keys(open)),
  })
  if (open[txid]) trackEvent('Edit Order Submit', compareEditOrderParams(open[txid], params))
}

export const createEditEffects = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createMoneyEpic(
    editOrder,
    async ({ payload: { params } }, _state, signal): Promise<ChangedOrder> => {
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
    ({ answer }, { payload: { name } }) => {
      const { originaltxid, txid } = answer
      sentOrders.tell(originaltxid, txid)
      sentOrders.drop(name)
      trackEvent('Edit Order Success', { ...answer })
      return [...replaceOrder(originaltxid, txid), RefreshActions.markRequiringUpdate({ openOrders: true })]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload }, state) => noteChange(payload, state),
      onRefused: (error, { payload: { name } }) => {
        sentOrders.drop(name)
        trackEvent('Edit Order Error', { error: getRefusalMessage(error) })
        return []
      },
      // The search for it tells the user, and loads what shows it.
      onUnknown: (_error, { payload: { name } }) => {
        trackEvent('Edit Order Error', { error: OUTCOME_UNKNOWN })
        sentOrders.markLost(name)
        return []
      },
    },
  ),
]

export const editOrderEffects = createEditEffects({
  send: sendEdit,
  getOpen: getOpenOrders,
  getHistory: getOrderHistory,
})
