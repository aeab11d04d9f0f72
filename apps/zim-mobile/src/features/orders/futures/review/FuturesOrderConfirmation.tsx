import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { createLoadingSelector } from '@veltra/framework/loading'
import { submitFuturesEditOrder } from '@veltra/futures/editOrder/actions'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useIsReopened } from '@veltra/order-form/useIsReopened'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useMissingItem } from '../../activity/detail/hooks/useMissingItem'
import { OrderSummary } from './OrderSummary'
import { useFuturesConfirmation } from './useFuturesConfirmation'

const CONTEXTS = {
  [TradingActionContext.CREATE]: {
    isSubmittingSelector: createLoadingSelector(submitFuturesOrder),
    closed: 'Create Futures Order Confirmation Close',
    swiped: 'Create Order Pre Confirmation Swiped',
    done: 'Create Futures Order Success Done Press',
  },
  [TradingActionContext.EDIT]: {
    isSubmittingSelector: createLoadingSelector(submitFuturesEditOrder),
    closed: 'Edit Futures Order Confirmation Close',
    swiped: 'Edit Order Pre Confirmation Swiped',
    done: 'Edit Futures Order Success Done Press',
  },
} as const

/** Shows a new or an edited order once more, sends it when the user swipes, and tells what the exchange has made of it. */
export const FuturesOrderConfirmation = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { tradingActionContext, isModal } = useParams<
    Routes.FuturesOrderConfirmation | Routes.FuturesOrderConfirmationModal
  >()
  const { isSubmittingSelector, ...context } = CONTEXTS[tradingActionContext]
  const isReopened = useIsReopened()
  const isSubmitting = useSelector(isSubmittingSelector)
  const { order, status, outcome, send } = useFuturesConfirmation(tradingActionContext)
  useEffectOnce(() => void dismissKeyboard())
  // It was filled or canceled while its change was entered.
  useMissingItem(!order && !isReopened, 'Errors.Order_Unknown_order')

  const track = (event: string) => trackEvent(event, { product: 'futures' })
  const leave = (event: string) => () => {
    track(event)
    goBack()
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
          outcome={outcome}
          isBusy={isSubmitting}
          notice={status === 'unknown' ? t('EditFuturesTrade.errors.outcomeUnknown') : undefined}
          onDone={leave(context.done)}
          onSwipeComplete={() => {
            track(context.swiped)
            void send()
          }}
        />
      )}
    </BottomSheet>
  )
}
