import { removeOrders } from '@veltra/api/apiSlice/actions/openOrders'
import type { Tell } from '@veltra/api/createMoneyEpic'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { createAction } from '@veltra/framework/createAction'
import { successEditOrder, type PlacedOrder } from '@veltra/order-form/draft/actions'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { TradedMarket } from '../describeTrade'

/** Another order takes the place of the changed one: its outcome is that of the new order. */
export const editOrder = createAction(
  'EDIT_ORDER/EDIT',
  (params: OrderChange, order: TradedMarket, tell?: Tell<PlacedOrder>) => ({
    params,
    order,
    tell,
    name: createUniqueId(),
  }),
)

/** What the app does once another order has taken the place of the changed one. */
export const replaceOrder = (orderId: string, replacement: string) => [
  successEditOrder(orderId, replacement),
  removeOrders([orderId]),
]
