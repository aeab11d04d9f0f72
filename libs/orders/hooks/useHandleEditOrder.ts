import { useSelector, useStore } from 'react-redux'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import type { RootState } from '@veltra/framework/state'
import { editOrder } from '../edit/actions'
import { showEditEnd } from '../edit/notices'
import { editOrderEditingSelector } from '../edit/selectors'
import { GetFormattedOpenOrder } from '../openOrders/selectors'

/** Changes an open spot or margin order, if there is one, and leaves it to notices how that ends. */
export const useHandleEditOrder = ({ orderId }: { orderId: string }) => {
  const { dispatch, getState } = useStore<RootState>()
  const handleEditOrder = (params: Omit<OrderChange, 'txid'>) => {
    const order = GetFormattedOpenOrder(getState(), { orderId })
    if (!order) return
    const market = { base: order.base, quote: order.quote, tradeType: order.side }
    dispatch(editOrder({ ...params, txid: orderId }, market, end => showEditEnd(end, market, getState())))
  }
  return { isEditing: useSelector(editOrderEditingSelector), handleEditOrder }
}
