import { toCome } from '@veltra/framework/toCome'

/** Where the user changes an open order. It belongs inside the edit-order context of the order's detail. */
export const EditOrderFormPanel = toCome('The panel in which an order is edited', () => null)
