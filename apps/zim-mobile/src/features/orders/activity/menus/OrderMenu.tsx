import { useRoute } from '@react-navigation/native'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import type { OpenOrder } from '@veltra/orders/order'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { useOpenOrder } from '../detail/hooks/useOpenOrder'
import { ItemMenu } from './ItemMenu'
import { useOrderActions } from './useOrderActions'

const MenuOfOrder = ({ order }: { order: OpenOrder }) => (
  <ItemMenu items={useOrderActions(order)}>
    <OpenOrderItem
      disabled
      orderId={order.orderId}
      pair={order.pair}
      side={order.side}
      type={order.type}
      price={order.price}
      price2={order.price2}
      size={order.size}
      triggered={order.triggered}
      leverage={order.leverage}
      volumeInQuoteCurrency={order.flags?.volumeInQuoteCurrency}
      hasConditionalOrder={!!order.conditionalClose && !!order.contingent}
      instrument={order.instrument}
    />
  </ItemMenu>
)

/** Opens with a long press on an open order. */
export const OrderMenu = () => {
  const { orderId } = useRoute().params as ParamsOf<Routes.OrderActionSheet>
  const order = useOpenOrder(orderId)
  return order && <MenuOfOrder order={order} />
}
