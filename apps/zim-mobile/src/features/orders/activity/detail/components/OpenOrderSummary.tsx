import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { Layout } from '@veltra/design/layout'
import { DetailNavBar } from '@veltra/orders/details/DetailNavBar'
import { useOrderSize } from '@veltra/orders/hooks/useOrderSize'
import { getOrderPrice } from '@veltra/orders/rows/orderPrice'
import { TransactionDetailSummary } from '@veltra/orders/rows/TransactionDetailSummary'
import { useEditOrder } from '../EditOrderContext'
import { useEndedFuture } from '../hooks/useEndedFuture'
import { useEndedSpotOrder } from '../hooks/useEndedSpotOrder'
import { useIsOrderOver } from '../hooks/useIsOrderOver'

/** Heads both tabs of an open order. */
export const OpenOrderSummary = () => {
  const { orderId, order: lastSeen } = useEditOrder()
  const { order: known } = useEndedFuture(lastSeen)
  const isOver = useIsOrderOver(orderId)
  const { closed, isError } = useEndedSpotOrder(orderId, isOver && !!known && !known.instrument)
  // What was seen last may be the order before its change.
  const order =
    known && closed ? { ...known, size: closed.size, price: closed.price, price2: closed.price2 } : known
  const size = useOrderSize({ pair: order?.pair, size: order?.size ?? 0 })
  if (!order) return <DetailNavBar />
  const [base = '', quote = ''] = order.pair.split('/')
  const isAwaitingChange = isOver && !order.instrument && order.orderId !== orderId && !closed && !isError
  if (isAwaitingChange) return <DetailNavBar base={base} quote={quote} />
  // Once that is reached, the order waits at its limit only.
  const hasTrigger = isTriggerWithLimitPriceOrderType(order.type) && !order.triggered
  return (
    <>
      <DetailNavBar base={base} quote={quote} instrument={order.instrument} />
      <Layout spacingHorizontal={6}>
        <TransactionDetailSummary
          isOpenTransaction
          base={base}
          quote={quote}
          size={size}
          isSizeInQuote={order.flags?.volumeInQuoteCurrency}
          type={order.type}
          side={order.side}
          price={getOrderPrice(order)}
          triggerPrice={hasTrigger ? order.price : null}
          leverage={order.leverage}
          instrument={order.instrument}
          trailingMaxDeviation={order.trailingMaxDeviation}
          trailingUnit={order.trailingUnit}
        />
      </Layout>
    </>
  )
}
