import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { EDIT_OUTCOME_UNKNOWN, removeSuccess } from '@veltra/orders/edit/actions'
import {
  editOrderEditingSelector,
  editOrderErrorsSelector,
  editOrderSuccessSelector,
} from '@veltra/orders/edit/selectors'
import { useHandleEditOrder } from '@veltra/orders/hooks/useHandleEditOrder'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useEditOrder } from '../detail/EditOrderContext'

interface Outcomes {
  /** Gets the id of the order that has taken the place of the edited one. */
  onSuccess: (orderId: string) => void
  /** Another order may have taken its place, but nobody knows which. */
  onUnknown: () => void
}

/** Sends the edit that the panel hands over, and follows also one that its review has sent. */
export const useSpotOrderEdit = ({ onSuccess, onUnknown }: Outcomes) => {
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

  const isUnknown = useSelector(editOrderErrorsSelector)[orderId] === EDIT_OUTCOME_UNKNOWN
  const leave = useEffectEvent(onUnknown)
  useEffect(() => {
    if (isUnknown) leave()
  }, [isUnknown])
  return isEditing
}
