import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { onFloatingPanelDismiss } from '@veltra/common-components/floating-panel/onFloatingPanelDismiss'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { Layout } from '@veltra/design/layout'
import { setFuturesEditOrderOrderId } from '@veltra/futures/editOrder/actions'
import { futuresEditOrderSubmitSuccessAtSelector } from '@veltra/futures/editOrder/selectors'
import { futuresOpenOrdersCollectionSelector } from '@veltra/futures/slice/orders'
import { useEditOrder } from '../../activity/detail/EditOrderContext'
import { useBackButtons } from '../../hooks/useBackButtons'
import { PriceInputs } from '../inputs/PriceInputs'
import { AvailableMargin } from '../rows/AvailableMargin'
import { ApplyChangesButton } from './ApplyChangesButton'
import { toEditForm } from './prefill'

/** Changes the size and the prices of an open futures order, above the screen that shows it. */
export const FuturesEditOrderFormPanel = () => {
  const dispatch = useDispatch()
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { orderId, setShowEditOrderForm } = useEditOrder()
  const orders = useSelector(futuresOpenOrdersCollectionSelector)
  /** As it was when the panel opened: what the exchange fills meanwhile must not overwrite what the user types. */
  const [order] = useState(() => orders?.[orderId])
  const successAt = useSelector(futuresEditOrderSubmitSuccessAtSelector)
  const hasClosed = useRef(false)

  useEffect(() => {
    // Filled or canceled in the moment in which the user pressed: there is nothing to edit.
    if (order) dispatch(setFuturesEditOrderOrderId(orderId, toEditForm(order)))
    else setShowEditOrderForm(false)
    return () => void dispatch(setFuturesEditOrderOrderId())
  }, [dispatch, orderId, order, setShowEditOrderForm])
  useEffect(() => {
    if (successAt) void sheet.current?.dismiss()
  }, [successAt, sheet])
  useBackButtons(() => void sheet.current?.dismiss())

  const close = () => {
    if (hasClosed.current) return
    hasClosed.current = true
    trackEvent('Edit Order Form Closed', { product: 'futures' })
    onFloatingPanelDismiss(() => setShowEditOrderForm(false))
  }
  const [base = '', quote = ''] = order?.pair.split('/') ?? []
  return (
    <BottomSheet ref={sheet} isInsideModal accessibilityLabel={t('ActionSheet.EditOrder')} onDismiss={close}>
      {order && (
        <Layout>
          <Layout spacingBottom={5}>
            <MarketListItem base={base} quote={quote} instrument={order.instrument} period="24h" disabled />
          </Layout>
          <PriceInputs base={base} quote={quote} isEditing />
          <AvailableMargin quote={quote} />
          <ApplyChangesButton instrument={order.instrument} />
        </Layout>
      )}
    </BottomSheet>
  )
}
