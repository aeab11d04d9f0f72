import { createReducer } from '@veltra/framework/createReducer'
import { successEditOrder } from '@veltra/order-form/draft/actions'

interface OrderEdits {
  /** By the id of each changed order, that of the order that has taken its place. */
  readonly replacements: Readonly<Record<string, string>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    editOrder: OrderEdits
  }
}

const NO_ORDER_EDITS: OrderEdits = Object.freeze({ replacements: {} })

export const editOrderReducer = createReducer<OrderEdits>(NO_ORDER_EDITS, on => [
  on(successEditOrder, ({ replacements }, { payload: { prevOrderId, newOrderId } }) => ({
    replacements: { ...replacements, [prevOrderId]: newOrderId },
  })),
])
