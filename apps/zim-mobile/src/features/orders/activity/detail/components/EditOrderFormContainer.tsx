import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { isOrderFuturesOrderSelector } from '@veltra/orders/cancelling/selectors'
import { FuturesEditOrderFormPanel } from '../../../futures/edit/FuturesEditOrderFormPanel'
import { EditOrderFormPanel } from '../../../ticket/edit/EditOrderFormPanel'
import { useEditOrder } from '../EditOrderContext'

/** The panel stays of its kind when the order is filled beneath it. */
const EditPanel = ({ orderId }: { orderId: string }) =>
  useSelectorSnapshot(isOrderFuturesOrderSelector, { orderId }) ? (
    <FuturesEditOrderFormPanel />
  ) : (
    <EditOrderFormPanel />
  )

export const EditOrderFormContainer = () => {
  const { orderId, showEditOrderForm } = useEditOrder()
  return showEditOrderForm && <EditPanel orderId={orderId} />
}
