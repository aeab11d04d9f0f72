import { toCome } from '@veltra/framework/toCome'

/** The review of a new order or an edit, before it is sent. */
export const OrderConfirmationPanel = toCome('The review of an order', () => null)
