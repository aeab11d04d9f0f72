import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import type { OpenOrder } from '@veltra/orders/order'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { toOpenOrderItem } from '@veltra/orders/rows/toOpenOrderItem'
import { useOpenOrder } from '../detail/hooks/useOpenOrder'
import { ItemMenu } from './ItemMenu'
import { useOrderActions } from './useOrderActions'

const MenuOfOrder = ({ order }: { order: OpenOrder }) => (
  <ItemMenu items={useOrderActions(order)}>
    <OpenOrderItem {...toOpenOrderItem(order)} disabled />
  </ItemMenu>
)

/** Opens with a long press on an open order. */
export const OrderMenu = () => {
  const { orderId } = useParams<Routes.OrderActionSheet>()
  const order = useOpenOrder(orderId)
  return order && <MenuOfOrder order={order} />
}
