import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { useOrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useOrderSize } from '@veltra/orders/hooks/useOrderSize'
import type { ClosedOrderWithAssets } from '@veltra/orders/order'
import { getOrderPrice } from '@veltra/orders/rows/orderPrice'
import { TransactionDetailSummary } from '@veltra/orders/rows/TransactionDetailSummary'
import { ClosedOrderRows } from './ClosedOrderRows'

interface ClosedOrderProps {
  order: ClosedOrderWithAssets
}

const hasNeverSetOff = ({ type, trailingMaxDeviation, percentFill }: ClosedOrderWithAssets) =>
  type === 'trailing-stop' && !!trailingMaxDeviation && percentFill <= 0

/** An order for a sum of money is told by what it has bought. */
const useQuantity = ({ pair, size, volumeExecuted, flags }: ClosedOrderWithAssets) =>
  useOrderSize({ pair, size: flags.volumeInQuoteCurrency ? (volumeExecuted ?? 0) : size })

export const ClosedRows = ({ order }: ClosedOrderProps) => (
  <ClosedOrderRows
    order={order}
    quantity={useQuantity(order)}
    hasTrailingOffset={hasNeverSetOff(order)}
    formats={useOrderFormats(order)}
  />
)

export const ClosedOrder = ({ order }: ClosedOrderProps) => {
  const { base, quote } = order
  const hasTrailingOffset = hasNeverSetOff(order)
  return (
    <TransactionScreen
      base={base}
      quote={quote}
      summary={
        <TransactionDetailSummary
          base={base}
          quote={quote}
          size={useQuantity(order)}
          type={order.type}
          side={order.side}
          price={getOrderPrice(order)}
          triggerPrice={isTriggerWithLimitPriceOrderType(order.type) ? order.price : null}
          leverage={order.leverage}
          trailingMaxDeviation={hasTrailingOffset ? order.trailingMaxDeviation : null}
          trailingUnit={hasTrailingOffset ? order.trailingUnit : null}
        />
      }
    >
      <ClosedRows order={order} />
    </TransactionScreen>
  )
}
