import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { useOrderStatus } from '@veltra/orders/hooks/useOrderStatus'
import type { OpenOrder } from '@veltra/orders/order'
import { useEndedFuture } from '../hooks/useEndedFuture'
import { useEndedSpotOrder } from '../hooks/useEndedSpotOrder'
import { ClosedRows } from './ClosedOrder'
import { OpenOrderRows } from './OpenOrderRows'

/** What became of an order that was open when the screen came. */
export const EndedOrderRows = ({ order }: { order: OpenOrder }) =>
  order.instrument ? <EndedFuture order={order} /> : <EndedSpotOrder order={order} />

const EndedSpotOrder = ({ order }: { order: OpenOrder }) => {
  const { closed, isError } = useEndedSpotOrder(order.orderId)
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
