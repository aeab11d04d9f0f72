import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { editOrderEditingSelector, editOrderSuccessSelector } from '@veltra/market-data/tradingState'
import { removeSuccess } from '@veltra/orders/edit/actions'
import { useHandleEditOrder } from '@veltra/orders/hooks/useHandleEditOrder'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useEditOrder } from '../detail/EditOrderContext'

/** Sends the edit that the panel hands over, and tells the id of the order that comes out of it. */
export const useSpotOrderEdit = (onSuccess: (orderId: string) => void) => {
  const dispatch = useDispatch()
  const { orderId, editOrderParams, setEditOrderParams } = useEditOrder()
  const { handleEditOrder } = useHandleEditOrder({ orderId })

  const submit = useEffectEvent(() => {
    if (!editOrderParams) return
    // Taken first, so that nothing can send them twice.
    setEditOrderParams(null)
    handleEditOrder(editOrderParams)
  })
  useEffect(() => submit(), [editOrderParams])

  const isEditing = useSelector(editOrderEditingSelector)[orderId] ?? false
  const newOrderId = useSelector(editOrderSuccessSelector)[orderId]?.orderId
  const wasEditing = useRef(false)
  const finish = useEffectEvent(() => {
    if (wasEditing.current && !isEditing && newOrderId) {
      onSuccess(newOrderId)
      dispatch(removeSuccess(orderId))
    }
    wasEditing.current = isEditing
  })
  useEffect(() => finish(), [isEditing])
  return isEditing
}
