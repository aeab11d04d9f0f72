import type { TickerMap } from '@veltra/market-data/tickers/Ticker'
import type { TradingFilters } from '@veltra/orders/filters/state'
import { getDistanceOfOrder } from '@veltra/orders/openOrders/sortOpenOrders'
import type { OpenOrder } from '@veltra/orders/order'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { toOpenOrderItem } from '@veltra/orders/rows/toOpenOrderItem'

interface OpenOrderRowProps {
  order: OpenOrder
  tickers: TickerMap
  display: TradingFilters['openOrdersDisplay']
}

/** An open order with the figure that the user has chosen to see. */
export const OpenOrderRow = ({ order, tickers, display }: OpenOrderRowProps) => {
  const isShowingDistance = display === 'distanceToMarket'
  return (
    <OpenOrderItem
      {...toOpenOrderItem(order)}
      percentFill={isShowingDistance ? getDistanceOfOrder(order, tickers) : (order.percentFill ?? 0)}
      isShowingFill={!isShowingDistance}
    />
  )
}
