import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { isOrderCancellingSelector, openOrderSelector } from '@veltra/orders/cancelling/selectors'

/**
 * Whether an order that was open has been filled, cancelled or has expired meanwhile. One that the user edits or cancels
 * right now may be gone already; what follows is told by that.
 */
export const useIsOrderOver = (orderId: string) =>
  useSelector(
    (state: RootState) =>
      !openOrderSelector(state, { orderId }) &&
      !editOrderEditingSelector(state) &&
      !isOrderCancellingSelector(state),
  )
