import { LoadFailure } from '@veltra/common-components/list-state'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { LoadingIndicatorPlaceholder } from '@veltra/orders/lists/placeholders'
import { ClosedOrder } from '../components/ClosedOrder'
import { useFilledOrder } from '../hooks/useFilledOrder'

/** A closed order that a link has opened, perhaps before the history was loaded. */
export const DeepLinkHistoricalOrderDetail = () => {
  const { orderId } = useParams<Routes.DeepLinkHistoricalOrderDetail>()
  const { order, hasFailed, searchAgain } = useFilledOrder(orderId)
  if (order) return <ClosedOrder order={order} />
  return (
    <TransactionScreen>
      {hasFailed ? <LoadFailure refetch={searchAgain} /> : <LoadingIndicatorPlaceholder />}
    </TransactionScreen>
  )
}
