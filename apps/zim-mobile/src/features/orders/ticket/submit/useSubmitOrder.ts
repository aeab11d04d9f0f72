import { useSelector, useStore } from 'react-redux'
import { orderValidatingSelector } from '@veltra/api/apiSlice/selectors'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useKycTradeNavigation } from '@veltra/onboarding/useKycTradeNavigation'
import { useLiveBook } from '@veltra/order-form/useLiveBook'
import {
  createOrder,
  setSuitabilityLimitConfirmationStatus,
  validateOrder,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { isValidOrderSelector } from '@veltra/orders/form/isValidOrder'
import { isAwaitingMarginSelector } from '@veltra/orders/form/margin'
import { reduceOnlySelector, skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { usePause } from '../../hooks/usePause'
import { useTicketMarket } from '../hooks/useTicketMarket'
import { useDirectOrder } from './useDirectOrder'

const isSendingSelector = createLoadingSelector(createOrder)

/** Checks the order of the form, then leads to its review or, for who skips that, sends it at once. */
export const useSubmitOrder = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  const { isTradingBlocked, navigateToKycFlow } = useKycTradeNavigation()
  useLiveBook(useTicketMarket())
  const isValid = useSelector(isValidOrderSelector)
  const isValidating = useSelector(orderValidatingSelector)
  const isAwaitingMargin = useSelector(isAwaitingMarginSelector)
  const isSending = useSelector(isSendingSelector)
  const { pauseText, beginPause } = usePause()

  const openConfirmation = (ecpErrorType?: ReduceOnlyReason) =>
    navigate(Routes.OrderConfirmation, { tradingActionContext: TradingActionContext.CREATE, ecpErrorType })

  const sendAtOnce = useDirectOrder({ onReduceOnly: openConfirmation, onSentAtOnce: beginPause })

  const proceed = (order: ReviewedOrder) => {
    dispatch(setSuitabilityLimitConfirmationStatus(null))
    if (skipOrderConfirmationSelector(getState())) sendAtOnce(order)
    else openConfirmation()
  }
  return {
    submit: () => {
      // A ticket that was let in to close a position takes other orders, too.
      if (!reduceOnlySelector(getState()) && isTradingBlocked()) return navigateToKycFlow()
      dispatch(validateOrder({ onFatFinger: openConfirmation, onValid: proceed }))
    },
    pauseText,
    isSending,
    isDisabled: !isValid || isAwaitingMargin || isValidating || !!pauseText,
  }
}
