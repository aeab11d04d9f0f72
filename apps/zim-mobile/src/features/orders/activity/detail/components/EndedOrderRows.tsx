import { useQuery } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { queryOf } from '@veltra/api/queryOf'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import type { RootState } from '@veltra/framework/state'
import { futuresTradesSelector } from '@veltra/futures/slice/orders'
import { useOrderStatus } from '@veltra/orders/hooks/useOrderStatus'
import { transformInternalApiOrder } from '@veltra/orders/openOrders/fromInternalApi'
import type { OpenOrder } from '@veltra/orders/order'
import { ClosedRows } from './ClosedOrder'
import { OpenOrderRows } from './OpenOrderRows'

/** What became of an order that was open when the screen came. */
export const EndedOrderRows = ({ order }: { order: OpenOrder }) =>
  order.instrument ? <EndedFuture order={order} /> : <EndedSpotOrder order={order} />

const EndedSpotOrder = ({ order }: { order: OpenOrder }) => {
  const { data, isError } = useQuery(queryOf(readOrder, { path: { orderId: order.orderId } }), queryClient)
  const [closed] = data ? transformInternalApiOrder([data]) : []
  if (closed) return <ClosedRows order={closed} />
  return <OpenOrderRows order={order} status={isError ? '-' : <SkeletonLoader.Text width={80} />} />
}

/** The venue only tells that an order is gone; the user's trades tell whether it was filled. */
const EndedFuture = ({ order }: { order: OpenOrder }) => {
  const isFilled = useSelector((state: RootState) =>
    futuresTradesSelector(state)?.some(trade => trade.order_transaction_id === order.orderId),
  )
  return <OpenOrderRows order={order} status={useOrderStatus({ status: isFilled ? 'filled' : 'canceled' })} />
}
