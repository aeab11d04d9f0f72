import type { TradingFilters } from '@veltra/orders/filters/state'
import type { OpenOrder } from '@veltra/orders/order'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { toOpenOrderItem } from '@veltra/orders/rows/toOpenOrderItem'

interface OpenOrderRowProps {
  order: OpenOrder
  display: TradingFilters['openOrdersDisplay']
}

/** An open order with the figure that the user has chosen to see. */
export const OpenOrderRow = ({ order, display }: OpenOrderRowProps) => {
  const isShowingDistance = display === 'distanceToMarket'
  return (
    <OpenOrderItem
      {...toOpenOrderItem(order)}
      percentFill={isShowingDistance ? undefined : (order.percentFill ?? 0)}
      isShowingFill={!isShowingDistance}
    />
  )
}
