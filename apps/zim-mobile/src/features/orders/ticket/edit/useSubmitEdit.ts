import { useEffect, useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { RootState } from '@veltra/framework/state'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import {
  setOrderFormErrors,
  setSuitabilityLimitConfirmationStatus,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import {
  skipOrderConfirmationSelector,
  suitabilityLimitConfirmationStatusSelector,
} from '@veltra/order-form/draft/selectors'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { editOrder } from '@veltra/orders/edit/actions'
import { showEditEnd } from '@veltra/orders/edit/notices'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { editOrderSummarySelector } from '@veltra/orders/form/editSummary'
import { needsReview } from '@veltra/orders/form/needsReview'
import { checkOrder } from '@veltra/orders/form/orderRules'
import { orderSummarySelector } from '@veltra/orders/form/summary'
import type { OrderWithAssets } from '@veltra/orders/order'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useEditOrder } from '../../activity/detail/EditOrderContext'
import { reservedSelector } from '../hooks/useBalanceForOrder'
import { useRefusal } from '../hooks/useRefusal'
import { useTradingCode } from '../hooks/useTradingCode'
import { toEditRequest, toReview, type EditedValues } from './editRequest'

const product = { product: 'spotMargin' }

interface SubmitEditOptions {
  order: OrderWithAssets
  values: EditedValues
  /** Closes the panel. */
  close: () => void
}

/** Another order has taken the place of the one for which the panel was opened, whoever has sent the edit. */
const useCloseOnceChanged = (close: () => void) => {
  const { orderId } = useEditOrder()
  const [editedId] = useState(orderId)
  const isChanged = orderId !== editedId
  const closePanel = useEffectEvent(close)
  useEffect(() => {
    if (isChanged) closePanel()
  }, [isChanged])
}

/** Takes an edit to its review or, for who skips that, sends it at once. */
export const useSubmitEdit = ({ order, values, close }: SubmitEditOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const { orderId } = useEditOrder()
  const leaveOrder = useLeaveScreen()
  const { navigate } = useNavigation()
  const isConfirmationSkipped = useSelector(skipOrderConfirmationSelector)
  useCloseOnceChanged(close)

  // The order may have been filled by now, and its end is told all the same.
  const market = { base: order.base, quote: order.quote, tradeType: order.side }
  const show = (end: MoneyEnd<PlacedOrder>) => showEditEnd(end, market, getState())
  const handleRefusal = useRefusal({
    about: editOrder.type,
    tell: error => show({ name: 'refused', error }),
    onRetry: () => begin(),
    onOver: () => undefined,
    isModal: true,
  })
  const handleEnd = (end: MoneyEnd<PlacedOrder>) =>
    end.name === 'refused' ? void handleRefusal(end.error) : show(end)
  const request = useMoneyRequest(handleEnd)

  const openReview = () => {
    trackEvent('Edit Order: Submit Edits', product)
    navigate(Routes.OrderConfirmationModal, {
      tradingActionContext: TradingActionContext.EDIT,
      editOrderParams: toReview(orderId, order, values),
      isModal: true,
    })
  }

  const send = async (code?: string) => {
    if (editOrderEditingSelector(getState())) return
    if (!code) trackEvent('Edit Order Submit Skipped Confirmation', product)
    const isConfirmed = suitabilityLimitConfirmationStatusSelector(getState()) === 'confirmed'
    const change = {
      ...toEditRequest(orderId, order, values),
      ...(isConfirmed && { skip_regional_checks: true }),
      ...(code && { otp: code }),
    }
    const end = await request(tell => editOrder(change, market, tell))
    handleEnd(end)
    // Another order may have taken its place, which the search for it tells.
    if (end.name === 'unknown') leaveOrder()
  }
  const begin = useTradingCode({
    about: editOrder.type,
    enabled: isConfirmationSkipped,
    onReady: code => void send(code),
    onAsk: () => trackEvent('Edit Order Submit Skipped Confirmation 2FA Prompt'),
    onCancel: close,
  })

  const findErrors = () => {
    const state = getState()
    const held = reservedSelector(state, { orderId })
    const summary = orderSummarySelector(state)
    // Of an order that has ended meanwhile, the exchange tells so.
    return summary && held !== null ? checkOrder(summary, state, held).errors : {}
  }
  return () => {
    dispatch(setSuitabilityLimitConfirmationStatus(null))
    const errors = findErrors()
    dispatch(setOrderFormErrors(errors))
    if (Object.keys(errors).length > 0) return
    const summary = editOrderSummarySelector(getState(), toReview(orderId, order, values))
    if (!isConfirmationSkipped) openReview()
    else if (summary && needsReview(summary, orderBookService.getOrderBook(order))) {
      trackEvent('Edit Order Submit Skipped Confirmation Fat Finger Alert')
      openReview()
    } else begin()
  }
}
