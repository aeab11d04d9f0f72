import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { watchSession } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { navigationService } from '@veltra/navigation/navigationService'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { editOrder, setError, setOrderEditing } from '../edit/actions'
import {
  editOrderEditingSelector,
  editOrderErrorsSelector,
  editOrderSuccessSelector,
} from '../edit/selectors'
import { openOrderFromPropsSelector } from '../openOrders/selectors'
import { ORDER_ID_INVALID, type Order } from '../order'
import { prettifyOrderSubmissionDescription } from '../prettifyOrderSubmissionDescription'
import {
  getTranslatedOrderEditError,
  isEditOrderSuitabilityLimitExceededError,
  isEditOrderTfaError,
} from './editErrors'

/** Tells how an edit ended: in a toast to who trades without confirmations, else in a dialog. */
const useEditNotices = () => {
  const { t, i18n } = useTranslation()
  const store = useStore<RootState>()
  const isConfirmationSkipped = () => skipOrderConfirmationSelector(store.getState())

  return {
    showFailure: (code: string, orderId: string) => {
      const translation = { t, exists: (key: string) => i18n.exists(key) }
      const error = getTranslatedOrderEditError(code, orderId, translation, store.getState())
      const { errorTitle: title, errorMessage, errorLinkText, errorLink } = error
      const openLink = () => void navigationService.openInDeviceBrowser(errorLink)
      if (isConfirmationSkipped()) {
        ToastService.show({
          title,
          text: errorMessage,
          tone: 'negative',
          onPress: () => errorLink && openLink(),
        })
        return
      }
      const link = errorLinkText && errorLink ? [{ text: errorLinkText, onPress: openLink }] : []
      void showDialog({ title, message: errorMessage, buttons: [{ text: t('Shared.ok') }, ...link] })
    },
    showSuccess: ({ description, leverage }: Order) => {
      if (!isConfirmationSkipped()) return
      // The private feed tells of orders without describing them.
      const message = prettifyOrderSubmissionDescription(description)
      const suffix = leverage ? 'withLeverage' : 'noLeverage'
      ToastService.show({
        title: t('CreateTrade.OrderConfirmation.orderEditedAlert'),
        text:
          message &&
          t(`CreateTrade.OrderConfirmation.orderSubmissionSuffixMessages.${suffix}`, {
            message,
            interpolation: { escapeValue: false },
          }),
      })
    },
  }
}

/**
 * Edits an open order and tells the user how it went. Several screens over one another may do so for one order: the focused
 * one tells it, once, and a failure is told when all of them have gone too. A refused second factor and the suitability
 * limit are left to the screens that ask again.
 */
export const useHandleEditOrder = ({ orderId }: { orderId: string }) => {
  const { dispatch, getState, subscribe } = useStore<RootState>()
  const { showFailure, showSuccess } = useEditNotices()
  const isFocused = useIsFocused()
  const isEditing = useSelector(editOrderEditingSelector)[orderId]
  const error = useSelector(editOrderErrorsSelector)[orderId]
  const newOrderId = useSelector(editOrderSuccessSelector)[orderId]?.orderId ?? ORDER_ID_INVALID
  const newOrder = useSelector((state: RootState) =>
    openOrderFromPropsSelector(state, { orderId: newOrderId }),
  )

  const finish = useEffectEvent(() => {
    if (error) {
      if (!isEditOrderTfaError(error) && !isEditOrderSuitabilityLimitExceededError(error)) {
        showFailure(error, orderId)
      }
      dispatch(setOrderEditing(orderId, false))
      dispatch(setError(orderId, null))
    } else if (newOrder) {
      showSuccess(newOrder)
      dispatch(setOrderEditing(orderId, false))
    }
  })
  const isOver = !!error || !!newOrder
  useEffect(() => {
    if (isFocused && isEditing && isOver && orderId !== ORDER_ID_INVALID) finish()
  }, [isFocused, isEditing, isOver, orderId])

  const leave = useEffectEvent(() => {
    const isUnderWay = () => !!editOrderEditingSelector(getState())[orderId]
    if (!isUnderWay()) return
    const isSessionOver = watchSession()
    const stop = subscribe(() => {
      const code = editOrderErrorsSelector(getState())[orderId]
      const isAccepted = !!editOrderSuccessSelector(getState())[orderId]
      if (isUnderWay() && !code && !isAccepted && !isSessionOver()) return
      stop()
      // Whoever still shows the order comes first.
      setTimeout(() => {
        if (!code || isSessionOver() || !isUnderWay()) return
        showFailure(code, orderId)
        dispatch(setOrderEditing(orderId, false))
        dispatch(setError(orderId, null))
      })
    })
  })
  useEffectOnce(() => () => leave())

  return {
    isEditing,
    handleEditOrder: (params: Omit<OrderChange, 'txid'>) => {
      if (orderId === ORDER_ID_INVALID) return
      dispatch(setOrderEditing(orderId, true))
      dispatch(editOrder({ ...params, txid: orderId }))
    },
  }
}
