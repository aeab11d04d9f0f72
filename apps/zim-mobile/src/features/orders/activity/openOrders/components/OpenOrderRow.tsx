import type { TickerMap } from '@veltra/market-data/tickers/Ticker'
import type { TradingFilters } from '@veltra/market-data/tradingState'
import { getDistanceOfOrder } from '@veltra/orders/openOrders/sortOpenOrders'
import type { OpenOrder } from '@veltra/orders/order'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'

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
      orderId={order.orderId}
      pair={order.pair}
      instrument={order.instrument}
      side={order.side}
      type={order.type}
      price={order.price}
      price2={order.price2}
      size={order.size}
      leverage={order.leverage}
      triggered={order.triggered}
      volumeInQuoteCurrency={order.flags?.volumeInQuoteCurrency}
      hasConditionalOrder={!!order.conditionalClose && !!order.contingent}
      percentFill={isShowingDistance ? getDistanceOfOrder(order, tickers) : (order.percentFill ?? 0)}
      isShowingFill={!isShowingDistance}
    />
  )
}
