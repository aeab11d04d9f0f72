import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { SuitabilityLimitConfirmation } from '@veltra/order-form/draft/state'
import { editOrderErrorsSelector, editOrderSuccessSelector } from '@veltra/orders/edit/selectors'
import {
  isEditOrderSuitabilityLimitExceededError,
  isEditOrderTfaError,
} from '@veltra/orders/hooks/editErrors'
import { useHandleEditOrder } from '@veltra/orders/hooks/useHandleEditOrder'
import { ORDER_ID_INVALID } from '@veltra/orders/order'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { showCodeRefused } from '../../orderToasts'
import type { EditedOrderParams } from '../routes'
import type { Outcomes } from './outcomes'

interface SentEdit {
  /** "XBTUSD" */
  pair: string
  code?: string
  suitability: SuitabilityLimitConfirmation | null
}

/** Sends the edit of an open order, and follows it to its end. */
export const useSendEdit = (
  edited: EditedOrderParams | undefined,
  { onAccepted, onCodeRefused, onLimitExceeded, onFailed }: Outcomes,
) => {
  const orderId = edited?.orderId ?? ORDER_ID_INVALID
  const { handleEditOrder } = useHandleEditOrder({ orderId })
  const isAccepted = !!useSelector(editOrderSuccessSelector)[orderId]
  const error = useSelector(editOrderErrorsSelector)[orderId]

  const accept = useEffectEvent(() => {
    trackEvent('Edit Order: Edit Success', { product: 'spotMargin' })
    onAccepted()
  })
  useEffect(() => {
    if (isAccepted) accept()
  }, [isAccepted])

  // The error is taken back as soon as the user was told of it, so only the one that was rendered counts.
  const fail = useEffectEvent(() => {
    if (isEditOrderTfaError(error)) {
      showCodeRefused()
      onCodeRefused()
    } else if (isEditOrderSuitabilityLimitExceededError(error)) onLimitExceeded()
    else onFailed()
  })
  useEffect(() => {
    if (error) fail()
  }, [error])

  return ({ pair, code, suitability }: SentEdit) => {
    if (!edited) return
    handleEditOrder({
      otp: code,
      pair,
      volume: edited.amount,
      price: edited.price,
      price2: edited.price2,
      post_only: edited.post_only,
      display_volume: edited.displayVolume,
      skip_regional_checks: suitability === 'confirmed' || undefined,
    })
  }
}
