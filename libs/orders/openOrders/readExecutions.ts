import { removeOrders, setOpenOrdersWs, type OpenOrders } from '@veltra/api/apiSlice/actions/openOrders'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { readList } from '@veltra/api/readLists'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { pairsWSMapSelector } from '@veltra/market-data/assets/selectors'
import { getMaxLeverageFromAssetPair } from '@veltra/market-data/pairs/pairFacts'
import { endedOrders } from '@veltra/order-form/endedOrders'
import type { Order } from '../order'
import type { Execution, ExecutionsMessage } from './Execution'
import {
  transformOpenOrderFromWebSocketsV2,
  transformPartialUpdateOpenOrderFromWebSocketsV2,
} from './fromExecutions'
import { INSUFFICIENT_MARGIN_REASON } from './notices'

const OPEN: readonly (string | undefined)[] = ['pending_new', 'new', 'partially_filled']
const ENDED: readonly (string | undefined)[] = ['canceled', 'expired', 'filled']

/** The feed names assets as people do, and doesn't tell the leverage of an order. */
const getLeverage = ({ symbol = '' }: Execution, state: RootState) => {
  const pair = pairsWSMapSelector(state)[symbol.split('/').map(getInverseCommonAssetName).join('/')]
  const leverage = getMaxLeverageFromAssetPair(pair)
  return leverage === null ? '' : `${leverage}:1`
}

const readOrders = (executions: readonly Execution[], state: RootState): OpenOrders => {
  const held = spotOpenOrdersSelector(state)
  const orders: Record<string, Order> = {}
  for (const execution of executions) {
    // A message may report on one order several times.
    const order = orders[execution.order_id] ?? held?.[execution.order_id]
    if (order) {
      orders[execution.order_id] = transformPartialUpdateOpenOrderFromWebSocketsV2(execution, order)
    } else if (execution.symbol) {
      // An update of an order that is gone tells too little of it.
      orders[execution.order_id] = transformOpenOrderFromWebSocketsV2(
        execution,
        getLeverage(execution, state),
      )
    }
  }
  return orders
}

/** What a message of the private feed changes, and how many orders it reports closed for their margin. */
export const readExecutions = ({ type, data: records }: ExecutionsMessage, state: RootState) => {
  const data = readList(records, ['order_id'], 'executions')
  const open = readOrders(
    data.filter(({ order_id, order_status }) => OPEN.includes(order_status) && !endedOrders.has(order_id)),
    state,
  )
  const ended = data.filter(({ order_status }) => ENDED.includes(order_status))
  const replace = type === 'snapshot'
  const actions: Action[] = []
  if (Object.keys(open).length > 0 || replace) actions.push(setOpenOrdersWs(open, { replace }))
  if (ended.length > 0) actions.push(removeOrders(ended.map(({ order_id }) => order_id)))
  return {
    actions,
    closedForMargin: ended.filter(({ reason }) => reason === INSUFFICIENT_MARGIN_REASON).length,
  }
}
