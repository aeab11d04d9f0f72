import { memo, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { onFloatingPanelDismiss } from '@veltra/common-components/floating-panel/onFloatingPanelDismiss'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { useSafeGuardOrder } from '@veltra/orders/hooks/useSafeGuardOrder'
import type { OrderWithAssets } from '@veltra/orders/order'
import { useEditOrder } from '../../activity/detail/EditOrderContext'
import { BalanceOrMargin } from '../balance/BalanceOrMargin'
import { BalanceOrMarginV2 } from '../balance/BalanceOrMarginV2'
import { useBackButtons } from '../../hooks/useBackButtons'
import { useEditOrderValues } from '../hooks/useEditOrderValues'
import { DisplayVolume } from '../prices/DisplayVolume'
import { PriceInputs } from '../prices/PriceInputs'
import { isComplete } from './editRequest'
import { useSubmitEdit } from './useSubmitEdit'

/** Where the user changes an open order. It belongs inside the edit-order context of the order's detail. */
export const EditOrderFormPanel = memo(() => {
  const { t } = useTranslation()
  const { orderId, setShowEditOrderForm } = useEditOrder()
  const found = useSafeGuardOrder(orderId)
  const order = found && !found.instrument ? (found as OrderWithAssets) : undefined

  const isMissing = !order
  useEffect(() => {
    if (!isMissing) return
    ToastService.show({
      title: t('Errors.Order_Unknown_order.title'),
      text: t('Errors.Order_Unknown_order.message'),
      tone: 'negative',
    })
    setShowEditOrderForm(false)
  }, [isMissing, setShowEditOrderForm, t])
  return order && <EditForm order={order} />
})

const EditForm = ({ order }: { order: OrderWithAssets }) => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { setShowEditOrderForm } = useEditOrder()
  const values = useEditOrderValues(order)
  const isEditing = useSelector(editOrderEditingSelector)
  const Balance = useSelector(isSMv2EnabledSelector) ? BalanceOrMarginV2 : BalanceOrMargin
  const dismiss = () => void sheet.current?.dismiss()
  const submit = useSubmitEdit({ order, values, close: dismiss })
  const { base, quote } = order

  const hasClosed = useRef(false)
  const close = () => {
    if (hasClosed.current) return
    hasClosed.current = true
    trackEvent('Edit Order Form Closed', { product: 'spotMargin' })
    onFloatingPanelDismiss(() => setShowEditOrderForm(false))
  }
  useBackButtons(dismiss)
  return (
    <BottomSheet ref={sheet} isInsideModal accessibilityLabel={t('ActionSheet.EditOrder')} onDismiss={close}>
      <Layout spacingBottom={5}>
        <MarketListItem base={base} quote={quote} period="24h" disabled />
      </Layout>
      <PriceInputs base={base} quote={quote} isEditing />
      <DisplayVolume base={base} quote={quote} />
      <Balance base={base} quote={quote} />
      <Button
        text={t('CreateTrade.editOrderButton')}
        isBinding={useSelector(skipOrderConfirmationSelector)}
        tone="primary"
        emphasis="medium"
        spacingTop={5}
        loading={isEditing}
        disabled={!values.isEdited || !isComplete(order, values)}
        onPress={submit}
      />
    </BottomSheet>
  )
}
