import { createSelector } from 'reselect'
import { cleanSendOrderPayload, type NewFuturesOrder } from './payload'
import {
  activeFuturesCreateOrderFormSelector,
  activeFuturesInstrumentSelector,
  activeFuturesOrderSummarySelector,
} from './selectors'
import type { FuturesOrderForm } from './state'
import type { FuturesOrderSummary } from './summary'

/** An order as the user gets to see it, and as it is sent, whatever becomes of the form and the market meanwhile. */
export interface ReviewedFuturesOrder {
  readonly instrument: string
  readonly form: FuturesOrderForm
  readonly summary: FuturesOrderSummary
  /** Lacks the name by which the exchange takes it once. */
  readonly request: NewFuturesOrder
}

/** The order that the active form describes; nothing while its market isn't known. */
export const reviewedFuturesOrderSelector = createSelector(
  [activeFuturesInstrumentSelector, activeFuturesCreateOrderFormSelector, activeFuturesOrderSummarySelector],
  (market, form, summary): ReviewedFuturesOrder | undefined =>
    market &&
    form &&
    summary && {
      instrument: market.symbol,
      form,
      summary,
      request: cleanSendOrderPayload(market.symbol, form, market.quantityDecimals, market.priceDecimals),
    },
)

/** What the user asks for, in words that are the same when it is asked for again. */
export const getFuturesWish = ({ request }: Pick<ReviewedFuturesOrder, 'request'>) =>
  JSON.stringify(Object.entries(request).toSorted())
