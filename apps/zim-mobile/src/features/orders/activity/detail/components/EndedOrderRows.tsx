import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { useOrderStatus } from '@veltra/orders/hooks/useOrderStatus'
import type { OpenOrder } from '@veltra/orders/order'
import { useEndedFuture } from '../hooks/useEndedFuture'
import { useEndedSpotOrder } from '../hooks/useEndedSpotOrder'
import { ClosedRows } from './ClosedOrder'
import { OpenOrderRows } from './OpenOrderRows'

interface EndedOrderRowsProps {
  /** As it was seen last, perhaps before its change. */
  order: OpenOrder
  orderId: string
}

/** What became of an order that was open when the screen came. */
export const EndedOrderRows = ({ order, orderId }: EndedOrderRowsProps) =>
  order.instrument ? <EndedFuture order={order} /> : <EndedSpotOrder order={order} orderId={orderId} />

const EndedSpotOrder = ({ order, orderId }: EndedOrderRowsProps) => {
  const { closed, isError } = useEndedSpotOrder(orderId)
  if (closed) return <ClosedRows order={closed} />
  // A changed order comes a little later than the answer to its change.
  if (order.orderId !== orderId && !isError) {
    return (
      <Layout align="center">
        <LoadingSpinner />
      </Layout>
    )
  }
  const status = isError ? '-' : <SkeletonLoader.Text width={80} />
  return <OpenOrderRows order={{ ...order, orderId }} status={status} />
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
