import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { useOrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useOrderSize } from '@veltra/orders/hooks/useOrderSize'
import type { ClosedOrderWithAssets } from '@veltra/orders/order'
import { getOrderPrice } from '@veltra/orders/rows/orderPrice'
import { TransactionDetailSummary } from '@veltra/orders/rows/TransactionDetailSummary'
import { ClosedOrderRows } from './ClosedOrderRows'

const hasNeverSetOff = ({ type, trailingMaxDeviation, percentFill }: ClosedOrderWithAssets) =>
  type === 'trailing-stop' && !!trailingMaxDeviation && percentFill <= 0

export const ClosedOrder = ({ order }: { order: ClosedOrderWithAssets }) => {
  const { base, quote, pair, size, volumeExecuted, flags } = order
  const formats = useOrderFormats({ base, quote })
  const quantity = useOrderSize({ pair, size: flags.volumeInQuoteCurrency ? (volumeExecuted ?? 0) : size })
  const hasTrailingOffset = hasNeverSetOff(order)
  return (
    <TransactionScreen
      base={base}
      quote={quote}
      summary={
        <TransactionDetailSummary
          base={base}
          quote={quote}
          size={quantity}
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
      <ClosedOrderRows
        order={order}
        quantity={quantity}
        hasTrailingOffset={hasTrailingOffset}
        formats={formats}
      />
    </TransactionScreen>
  )
}
