import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { submitFuturesEditOrder } from '@veltra/futures/editOrder/actions'
import { reviewedFuturesEditSelector } from '@veltra/futures/editOrder/selectors'
import { reviewedFuturesOrderSelector } from '@veltra/futures/orderForm/reviewedOrder'
import { ALREADY_PLACED, OUTCOME_UNKNOWN } from '@veltra/futures/orderForm/constants'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import { futuresCreateOrderCreatedOrderIdSelector } from '@veltra/futures/orderForm/selectors'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useIsReopened } from '@veltra/order-form/useIsReopened'
import { ORDER_ID_INVALID } from '@veltra/orders/order'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useFutureOrderCreationHandler } from '../hooks/useFutureOrderCreationHandler'
import { useFuturesOrderEditHandler } from '../hooks/useFuturesOrderEditHandler'
import { showFuturesOrderCreated } from '../orderToasts'
import { OrderSummary, type FuturesOrderStatus } from './OrderSummary'

const CONTEXTS = {
  [TradingActionContext.CREATE]: {
    isSubmittingSelector: createLoadingSelector(submitFuturesOrder),
    closed: 'Create Futures Order Confirmation Close',
    swiped: 'Create Order Pre Confirmation Swiped',
    done: 'Create Futures Order Success Done Press',
    unknown: 'FuturesOrderErrors.OUTCOME_UNKNOWN',
  },
  [TradingActionContext.EDIT]: {
    isSubmittingSelector: createLoadingSelector(submitFuturesEditOrder),
    closed: 'Edit Futures Order Confirmation Close',
    swiped: 'Edit Order Pre Confirmation Swiped',
    done: 'Edit Futures Order Success Done Press',
    unknown: 'EditFuturesTrade.errors.outcomeUnknown',
  },
} as const

const readReview = (state: RootState, isEditing: boolean) => {
  if (isEditing) {
    const edit = reviewedFuturesEditSelector(state)
    return { order: edit?.summary, submission: edit && submitFuturesEditOrder(edit) }
  }
  const order = reviewedFuturesOrderSelector(state)
  return { order: order?.summary, submission: order && submitFuturesOrder(order) }
}

/** Shows a new or an edited order once more, sends it when the user swipes, and tells how it went. */
export const FuturesOrderConfirmation = () => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const { goBack } = useNavigation()
  const { tradingActionContext, isModal, orderId } = useParams<
    Routes.FuturesOrderConfirmation | Routes.FuturesOrderConfirmationModal
  >()
  const isEditing = tradingActionContext === TradingActionContext.EDIT
  const { isSubmittingSelector, ...context } = CONTEXTS[tradingActionContext]
  /** What the user sees is what is sent, whatever becomes of the form. */
  const [{ order, submission }] = useState(() => readReview(store.getState(), isEditing))
  const isReopened = useIsReopened()
  const [status, setStatus] = useState<FuturesOrderStatus>(null)
  const isSubmitting = useSelector(isSubmittingSelector)
  useEffectOnce(() => void dismissKeyboard())

  const fail = (error: string) => {
    // There is nothing left to confirm.
    if (error === ALREADY_PLACED) return goBack()
    setStatus(error === OUTCOME_UNKNOWN ? 'unknown' : 'rejected')
  }
  useFutureOrderCreationHandler({
    disabled: isEditing,
    onError: (error, hasLeft) => {
      if (!hasLeft) fail(error)
    },
    onSuccess: hasLeft => {
      const state = store.getState()
      if (!hasLeft) setStatus('created')
      else if (order) showFuturesOrderCreated(state, order, futuresCreateOrderCreatedOrderIdSelector(state))
    },
  })
  useFuturesOrderEditHandler({
    orderId: orderId ?? ORDER_ID_INVALID,
    disabled: !isEditing,
    isConfirmation: true,
    onError: fail,
    onSuccess: () => setStatus('edited'),
  })

  const track = (event: string) => trackEvent(event, { product: 'futures' })
  const leave = (event: string) => () => {
    track(event)
    goBack()
  }
  const send = () => {
    track(context.swiped)
    if (!submission) return
    setStatus('sending')
    store.dispatch(submission)
  }
  if (isReopened) return null
  return (
    <BottomSheet
      accessibilityLabel={t('CreateTrade.title')}
      isInsideModal={isModal}
      scrollable={!isSubmitting}
      onDismiss={leave(context.closed)}
    >
      {order && (
        <OrderSummary
          tradeDetails={order}
          orderStatus={status}
          isBusy={isSubmitting}
          notice={status === 'unknown' ? t(context.unknown) : undefined}
          onDone={leave(context.done)}
          onSwipeComplete={send}
        />
      )}
    </BottomSheet>
  )
}
