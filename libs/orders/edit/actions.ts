import type { Tell } from '@veltra/api/createMoneyEpic'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { createAction } from '@veltra/framework/createAction'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'

/** Another order takes the place of the changed one: its outcome is that of the new order. */
export const editOrder = createAction('EDIT_ORDER/EDIT', (params: OrderChange, tell?: Tell<PlacedOrder>) => ({
  params,
  tell,
}))
