import { useTranslation } from 'react-i18next'
import { ListState } from '@veltra/common-components/list-state'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useSingleClosedOrder } from '@veltra/orders/closedOrders/useOrdersHistory'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { ClosedOrder } from '../components/ClosedOrder'

/** A closed spot or margin order. */
export const HistoricalOrderDetailModal = () => {
  const { t } = useTranslation()
  const { orderId } = useParams<Routes.HistoricalOrderDetailModal>()
  const { order: listed, data, isError, refetch } = useSingleClosedOrder({ orderId })
  // Each order that closes pushes the last one off the pages that are held.
  const order = useLastSeen(listed)
  if (order) return <ClosedOrder order={order} />
  return (
    <TransactionScreen>
      <ListState of={{ data: data && [], isError, refetch }} empty={t('tradingActivity.orders.notFound')}>
        {() => null}
      </ListState>
    </TransactionScreen>
  )
}
