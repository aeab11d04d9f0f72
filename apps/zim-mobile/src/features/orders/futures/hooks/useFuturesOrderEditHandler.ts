import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { submitFuturesEditOrder } from '@veltra/futures/editOrder/actions'
import {
  activeFuturesEditOrderSummarySelector,
  futuresEditOrderSubmitErrorSelector,
} from '@veltra/futures/editOrder/selectors'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { showDialog } from '@veltra/platform/dialogs'
import { describeFailure, showFuturesOrderToast } from '../orderToasts'
import { useOutcome } from './useOutcome'

interface EditHandlerOptions {
  orderId: string
  onSuccess?: () => void
  /** Gets the exchange's word for what went wrong. */
  onError?: (error: string) => void
  disabled?: boolean
  /** The caller shows the success itself, above the screen of the order, which takes over once the caller is closed. */
  isConfirmation?: boolean
}

const TEXTS = {
  title: 'EditFuturesTrade.errors.editOrderTitle',
  unknown: 'EditFuturesTrade.errors.outcomeUnknown',
}

const isEditingSelector = createLoadingSelector(submitFuturesEditOrder)

/** Follows the edit of an open order to its end, and tells how it went. Of several screens the one on top does. */
export const useFuturesOrderEditHandler = ({
  orderId,
  onSuccess,
  onError,
  disabled,
  isConfirmation = false,
}: EditHandlerOptions) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const isConfirmationSkipped = useSelector(skipOrderConfirmationSelector)
  const isFocused = useIsFocused()
  const isSilent = (hasLeft: boolean) => (hasLeft ? isConfirmation : !isFocused)

  const isEditing = useSelector(isEditingSelector)
  /** The form may be cleared before the outcome is told. */
  const edited = useRef<FuturesOrderSummary>(undefined)
  useEffect(() => {
    if (isEditing) edited.current = activeFuturesEditOrderSummarySelector(store.getState())
  }, [isEditing, store])

  useOutcome({
    type: submitFuturesEditOrder.type,
    errorSelector: futuresEditOrderSubmitErrorSelector,
    disabled,
    onSuccess: hasLeft => {
      if (isSilent(hasLeft)) return
      if (edited.current && (isConfirmationSkipped || !isConfirmation)) {
        showFuturesOrderToast(store.getState(), {
          title: 'CreateTrade.OrderConfirmation.orderEditedAlert',
          orderId,
          order: edited.current,
        })
      }
      onSuccess?.()
    },
    onError: (error, hasLeft) => {
      if (isSilent(hasLeft)) return
      const { title, message, tone } = describeFailure(error, TEXTS)
      if (isConfirmationSkipped) ToastService.show({ title, text: message, tone })
      else void showDialog({ title, message, buttons: [{ text: t('Shared.ok') }] })
      onError?.(error)
    },
  })
}
