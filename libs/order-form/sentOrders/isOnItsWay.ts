import type { OrderForm } from '../draft/OrderForm'
import { isSameForm } from '../draft/ReviewedOrder'
import { sentOrders } from './notes'

/** Whether the order of this form was sent, and nobody knows yet that the exchange has it. */
export const isOnItsWay = (market: string, form: OrderForm) =>
  sentOrders
    .all()
    .some(
      order =>
        order.market === market && order.end?.name !== 'found' && isSameForm(order.form as OrderForm, form),
    )
