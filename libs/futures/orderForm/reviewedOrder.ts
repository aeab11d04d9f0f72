import { omit } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { createSelector } from 'reselect'
import type { OrderOutcome } from '@veltra/order-form/outcome'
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

/** What the venue has made of an order that it has taken. */
export interface PlacedFuturesOrder {
  /** With what has become of it in place of what its review expected. */
  readonly order: FuturesOrderSummary
  readonly outcome: OrderOutcome
}

/** The order that the active form describes; nothing while its market isn't known. */
export const reviewedFuturesOrderSelector = createSelector(
  [activeFuturesInstrumentSelector, activeFuturesCreateOrderFormSelector, activeFuturesOrderSummarySelector],
  (market, form, summary): ReviewedFuturesOrder | undefined =>
    market &&
    form &&
    summary && {
      instrument: market.symbol,
      // From now on its price is the user's, and no longer the market's.
      form: { ...form, followsMarket: false },
      summary,
      request: cleanSendOrderPayload(market.symbol, form, market.quantityDecimals, market.priceDecimals),
    },
)

const withoutMarket = ({ limitPrice, ...form }: FuturesOrderForm) => ({
  // Reduce only goes off when the ticket is left.
  ...omit(form, ['followsMarket', 'reduceOnly']),
  limitPrice: form.orderType === 'market' || form.orderType === 'trailing-stop' ? null : limitPrice,
})

/** Whether a form still holds the order that was sent. What follows the market may have moved meanwhile. */
export const isSameFuturesForm = (sent: FuturesOrderForm, now: FuturesOrderForm) =>
  isEqual(
    withoutMarket(sent),
    withoutMarket(now.followsMarket ? { ...now, limitPrice: sent.limitPrice } : now),
  )
