import { createAction } from '@veltra/framework/createAction'
import type { SentOrder } from './notes'

/** Nobody awaits the answer to an order any more, or the exchange's lists have shown something of it, which is its `end`. */
export const orderSought = createAction('SENT_ORDERS/SOUGHT', (order: SentOrder) => ({ order }))
