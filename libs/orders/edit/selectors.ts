import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { editOrder } from './actions'

/** The order that the user knows by this id: each change puts another one in its place. */
export const currentOrderIdSelector = (state: RootState, { orderId }: { orderId: string }): string => {
  const replacement = state.editOrder.replacements[orderId]
  return replacement ? currentOrderIdSelector(state, { orderId: replacement }) : orderId
}

/** Whether it has taken the place of a changed order. */
export const isReplacementSelector = (state: RootState, { orderId }: { orderId: string }) =>
  Object.values(state.editOrder.replacements).includes(orderId)

/** Whether the change of an open order is on its way. */
export const editOrderEditingSelector = createLoadingSelector(editOrder)
