import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { Layout } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import { isFuturesOrderCancellingSelector } from '@veltra/futures/slice/orders'
import { isSpotOrderCancellingSelector } from '@veltra/orders/cancelling/selectors'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { useCancelOrders } from '@veltra/orders/hooks/useCancelOrders'
import { useIsEditOrderAvailable } from '@veltra/orders/hooks/useIsEditOrderAvailable'
import type { OpenOrder } from '@veltra/orders/order'
import { useEditOrder } from '../detail/EditOrderContext'

interface OpenOrderDetailButtonsProps {
  order: OpenOrder
  /** The order has ended: there is nothing left to edit or cancel. */
  isOver?: boolean
  onCancelOrderSuccess: () => void
  /** The list of orders tells what has become of this one. */
  onOrderUnknown: () => void
}

/** Edit and cancel an open order. */
export const OpenOrderDetailButtons = ({
  order,
  isOver = false,
  onCancelOrderSuccess,
  onOrderUnknown,
}: OpenOrderDetailButtonsProps) => {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { orderId, setShowEditOrderForm } = useEditOrder()
  const isFuturesOrder = !!order.instrument

  const { isEditOrderEnabled, onHandleEditOrder } = useIsEditOrderAvailable({
    orderType: order.type,
    hasConditionalClose: !!order.conditionalClose,
    hasPartialFill: !!order.volumeExecuted,
  })
  const { cancelOrders } = useCancelOrders({
    orderIds: [orderId],
    type: isFuturesOrder ? 'futures' : 'spot',
    onSuccess: onCancelOrderSuccess,
    onError: isUnknown => isUnknown && onOrderUnknown(),
  })

  // Also from elsewhere, as when the user has just asked for all orders to be cancelled.
  const isCancelling = useSelector(
    isFuturesOrder ? isFuturesOrderCancellingSelector : isSpotOrderCancellingSelector,
  )
  const isEditing = useSelector(editOrderEditingSelector)
  const disabled = isCancelling || isEditing

  const edit = () => {
    if (onHandleEditOrder()) return
    trackEvent('Edit Order Pressed Form Open Order Detail', {
      product: isFuturesOrder ? 'futures' : 'spotMargin',
    })
    setShowEditOrderForm(true)
  }

  if (isOver) return null
  return (
    <Layout
      spacingHorizontal={6}
      spacingTop={4}
      style={{ paddingBottom: bottom ? bottom + spacing[3] : spacing[6] }}
    >
      <ButtonRow gap={4}>
        {isEditOrderEnabled && (
          <Button
            emphasis="medium"
            size="lg"
            text={t('Trades.Orders.DetailsTable.edit-order')}
            disabled={disabled}
            onPress={edit}
          />
        )}
        <Button
          tone="negative"
          emphasis="medium"
          size="lg"
          text={t('Trades.Orders.DetailsTable.cancel-order')}
          disabled={disabled}
          onPress={cancelOrders}
        />
      </ButtonRow>
    </Layout>
  )
}
