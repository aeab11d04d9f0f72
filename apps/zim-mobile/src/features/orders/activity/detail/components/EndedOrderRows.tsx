import { useQuery } from '@tanstack/react-query'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { queryOf } from '@veltra/api/queryOf'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { useOrderStatus } from '@veltra/orders/hooks/useOrderStatus'
import { transformInternalApiOrder } from '@veltra/orders/openOrders/fromInternalApi'
import type { OpenOrder } from '@veltra/orders/order'
import { useEndedFuture } from '../hooks/useEndedFuture'
import { isStillOpen } from '../hooks/useFilledOrder'
import { ClosedRows } from './ClosedOrder'
import { OpenOrderRows } from './OpenOrderRows'

/** What became of an order that was open when the screen came. */
export const EndedOrderRows = ({ order }: { order: OpenOrder }) =>
  order.instrument ? <EndedFuture order={order} /> : <EndedSpotOrder order={order} />

const POLL_MS = 1000

const EndedSpotOrder = ({ order }: { order: OpenOrder }) => {
  const { data, isError } = useQuery(
    {
      ...queryOf(readOrder, { path: { orderId: order.orderId } }),
      // The order that takes the place of a changed one may be known here before the list of open orders has it.
      refetchInterval: ({ state }) => isStillOpen(state.data?.result) && POLL_MS,
    },
    queryClient,
  )
  const [closed] = data && !isStillOpen(data) ? transformInternalApiOrder([data]) : []
  if (closed) return <ClosedRows order={closed} />
  return <OpenOrderRows order={order} status={isError ? '-' : <SkeletonLoader.Text width={80} />} />
}

const STATUS = { none: 'filled', canceled: 'canceled', waits: 'unknown', unknown: 'unknown' } as const

const EndedFuture = ({ order: before }: { order: OpenOrder }) => {
  const { order, outcome } = useEndedFuture(before)
  const status = useOrderStatus({ status: STATUS[outcome?.rest ?? 'unknown'] })
  return (
    <OpenOrderRows
      order={order ?? before}
      outcome={outcome}
      status={outcome ? status : <SkeletonLoader.Text width={80} />}
    />
  )
}
