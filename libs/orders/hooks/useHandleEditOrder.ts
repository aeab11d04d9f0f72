import { useDispatch, useSelector } from 'react-redux'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { toCome } from '@veltra/framework/toCome'
import { editOrderEditingSelector } from '@veltra/market-data/tradingState'
import { editOrder, setOrderEditing } from '../edit/actions'
import { ORDER_ID_INVALID } from '../order'

/** Edits an open order and tells the user how it went. */
export const useHandleEditOrder = toCome(
  'The outcome of an edit, shown',
  ({ orderId }: { orderId: string }) => {
    const dispatch = useDispatch()
    return {
      isEditing: useSelector(editOrderEditingSelector)[orderId],
      handleEditOrder: (params: Omit<OrderChange, 'txid'>) => {
        if (orderId === ORDER_ID_INVALID) return
        dispatch(setOrderEditing(orderId, true))
        dispatch(editOrder({ ...params, txid: orderId }))
      },
    }
  },
)
