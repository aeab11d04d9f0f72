import { toCome } from '@veltra/framework/toCome'

/** Where the user changes an open futures order. It belongs inside the edit-order context of the order's detail. */
export const FuturesEditOrderFormPanel = toCome('The panel in which a futures order is edited', () => null)
