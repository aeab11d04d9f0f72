import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import type { RootState } from '@veltra/framework/state'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { editOrderErrorsSelector, editOrderSuccessSelector } from '@veltra/orders/edit/selectors'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { setSuitabilityLimitConfirmationStatus } from '@veltra/order-form/draft/actions'
import { editOrderSummarySelector } from '@veltra/orders/form/editSummary'
import { checkSweep } from '@veltra/order-form/fatFinger'
import {
  skipOrderConfirmationSelector,
  suitabilityLimitConfirmationStatusSelector,
} from '@veltra/order-form/draft/selectors'
import {
  isEditOrderSuitabilityLimitExceededError,
  isEditOrderTfaError,
} from '@veltra/orders/hooks/editErrors'
import type { OrderWithAssets } from '@veltra/orders/order'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { hasTradingTfaForOrderCreationSelector } from '@veltra/user-account/tradingProtection'
import { useNewProtection } from '@veltra/user-account/useNewProtection'
import { useEditOrder } from '../../activity/detail/EditOrderContext'
import { useSuitabilityQuestion } from '../hooks/useSuitabilityQuestion'
import { useTradingCode } from '../hooks/useTradingCode'
import { showCodeRefused } from '../orderToasts'
import { toEditRequest, toReview, type EditedValues } from './editRequest'

const product = { product: 'spotMargin' }

interface SubmitEditOptions {
  order?: OrderWithAssets
  values: EditedValues
  /** Closes the panel. */
  close: () => void
}

/**
 * Takes an edit to its review or, for who skips that, hands it over to be sent. What a review sends is its own business: of
 * that, the panel only wants to know when it ends.
 */
export const useSubmitEdit = ({ order, values, close }: SubmitEditOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const { orderId, setEditOrderParams } = useEditOrder()
  const isConfirmationSkipped = useSelector(skipOrderConfirmationSelector)
  /** This panel has sent the edit, without a review. */
  const isDirect = useRef(false)

  const openReview = () => {
    if (!order) return
    isDirect.current = false
    trackEvent('Edit Order: Submit Edits', product)
    navigationService.navigate(Routes.OrderConfirmationModal, {
      tradingActionContext: TradingActionContext.EDIT,
      editOrderParams: toReview(orderId, order, values),
      isModal: true,
    })
  }

  const send = (code?: string) => {
    if (!order) return
    if (!code) trackEvent('Edit Order Submit Skipped Confirmation', product)
    isDirect.current = true
    const isConfirmed = suitabilityLimitConfirmationStatusSelector(getState()) === 'confirmed'
    setEditOrderParams({
      ...toEditRequest(order, values),
      ...(isConfirmed && { skip_regional_checks: true }),
      ...(code && { otp: code }),
    })
  }
  const begin = useTradingCode({
    enabled: isConfirmationSkipped,
    onReady: send,
    onAsk: () => trackEvent('Edit Order Submit Skipped Confirmation 2FA Prompt'),
    onCancel: close,
  })
  const askWhetherSuitable = useSuitabilityQuestion({ onConfirmed: begin, onCanceled: () => undefined })

  const isNewlyProtected = useNewProtection()
  const tellCodeRefused = async () => {
    if (await isNewlyProtected(hasTradingTfaForOrderCreationSelector)) begin()
    else showCodeRefused()
  }

  const isAccepted = !!useSelector(editOrderSuccessSelector)[orderId]
  const error = useSelector(editOrderErrorsSelector)[orderId]
  const end = useEffectEvent(() => {
    if (isAccepted) return close()
    if (isDirect.current) {
      if (isEditOrderTfaError(error)) void tellCodeRefused()
      if (isEditOrderSuitabilityLimitExceededError(error)) askWhetherSuitable({ isModal: true })
    } else if (!isEditOrderTfaError(error) && hasTradingTfaForOrderCreationSelector(getState())) close()
  })
  useEffect(() => {
    if (isAccepted || error) end()
  }, [isAccepted, error])

  const wouldSweepBook = () => {
    if (!order) return false
    const summary = editOrderSummarySelector(getState(), toReview(orderId, order, values))
    // Without the book, the review waits for it.
    return !!summary && checkSweep(summary, orderBookService.getOrderBook(order)) !== null
  }
  return () => {
    dispatch(setSuitabilityLimitConfirmationStatus(null))
    if (!isConfirmationSkipped) openReview()
    else if (wouldSweepBook()) {
      trackEvent('Edit Order Submit Skipped Confirmation Fat Finger Alert')
      openReview()
    } else begin()
  }
}
