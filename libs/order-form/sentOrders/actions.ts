import type { SearchEnd } from '@veltra/api/findLost'
import { createAction } from '@veltra/framework/createAction'
import type { ListedOrder, SentOrder, Venue } from './notes'

/** The user is about to place an order: what the market has by now is no new one. */
export const prepareOrder = createAction('SENT_ORDERS/PREPARE', (venue: Venue, market: string) => ({
  venue,
  market,
}))
/** Nobody awaits the answer to an order any more, and the search for it begins. */
export const orderLost = createAction('SENT_ORDERS/LOST', (order: SentOrder) => ({ order }))
export const orderSearchEnded = createAction(
  'SENT_ORDERS/SEARCH_ENDED',
  (order: SentOrder, end: SearchEnd<ListedOrder>) => ({ order, end }),
)
