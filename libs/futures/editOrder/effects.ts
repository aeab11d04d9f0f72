/*
 * Sends the edit of a futures order and keeps the fields of its form in line. A submission goes to
 * the venue, has a refusal explained or the outcome read, and ends as a success only if the form
 * is still the one that was sent. The field effects answer a new total, trailing unit or limit
 * price with an action that sets the dependent fields. Those go through `readEdit`, which yields
 * nothing when the order named by the action is no longer the one being edited.
 */
import { asyncScheduler, debounceTime, mergeMap, type SchedulerLike } from 'rxjs'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { ORDER_NO_LONGER_OPEN } from '@veltra/api/errorCodes/translationKeys'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import { changeTrailingValue } from '@veltra/order-form/amounts'
import { applyOutcome } from '@veltra/order-form/outcome'
import type { FuturesApiService } from '../api/FuturesApiService'
import { getErrorMessage, readRefusal, refuseOnErrors } from '../api/getErrorKey'
import { futuresApiService } from '../api/service'
import { fetchFuturesOrdersHistory } from '../history/actions'
import { getSizeOfTotal } from '../orderForm/fields.effects'
import { getMarketPrice, type TickerSource } from '../orderForm/market'
import type { PlacedFuturesOrder } from '../orderForm/reviewedOrder'
import { createTotalKeeper } from '../orderForm/sizes'
import { DEFAULT_TRAILING_DEVIATION } from '../orderForm/state'
import { readFuturesOutcome, type OutcomeClient } from '../trading/outcome'
import * as actions from './actions'
import { readEditOutcome } from './outcome'
import * as select from './selectors'
import type { ReviewedFuturesEdit } from './state'

/**
 * Keeps the size from being worked out anew at every key while a total is typed.
 */
const TYPING_PAUSE_IN_MS = 250

/** The form and its market; nothing while one of them is missing, or another order is edited. */
const readEdit = (state: RootState, orderId: string) => {
  const form = select.activeFuturesEditOrderEditFormSelector(state)
  const instrument = select.activeFuturesEditOrderInstrumentSelector(state)
  const isActive = select.activeFuturesEditOrderOrderIdSelector(state) === orderId
  // A list of one or none, so that `mergeMap` over it emits one action or stays silent.
  return isActive && form && instrument ? [{ form, instrument }] : []
}

/**
 * Serves both a refusal and an unknown end, so either one is tracked and leaves its message in the
 * state.
 */
const fail = (error: unknown, { payload: { edit } }: { payload: { edit: ReviewedFuturesEdit } }) => {
  trackEvent('Order Edit Failed', { ...edit.request, product: 'futures' })
  return actions.submitFuturesEditOrderError(getErrorMessage(error))
}

/** What has been filled or canceled meanwhile can't be changed, however often the user tries. */
const explainRefusal = async (error: unknown, orderId: string, client: OutcomeClient): Promise<never> => {
  // Only an error with the venue's own reason is looked into. For any other, such as a lost
  // connection, `rest` stays undefined and the error goes on unchanged.
  const { rest } = readRefusal(error) ? await readFuturesOutcome({ orderId }, client) : {}
  // `refuseOnErrors` throws here, in the shape of a venue refusal, so `readRefusal` finds the new
  // reason and the original error below isn't reached.
  if (rest === 'none' || rest === 'canceled') refuseOnErrors({ errors: [{ message: ORDER_NO_LONGER_OPEN }] })
  throw error
}

export const createFuturesEditSubmission = (
  client: OutcomeClient & Pick<FuturesApiService, 'sendEditOrder'>,
  scheduler?: SchedulerLike,
): Effect =>
  createMoneyEpic(
    actions.submitFuturesEditOrder,
    async ({ payload: { edit } }, _state, signal): Promise<PlacedFuturesOrder> => {
      const { orderId } = edit.request
      // The check stands before the `catch`, so a refusal sent with the status of a success is
      // explained like any other. `explainRefusal` never returns, so what follows runs only for an
      // accepted edit.
      const answer = await client
        .sendEditOrder(edit.request, signal)
        .then(refuseOnErrors)
        .catch(error => explainRefusal(error, orderId, client))
      trackEvent('Order Edit Successful', { orderId, ...answer, product: 'futures' })
      // Accepted doesn't mean resting: the order may have traded by now. The outcome is read
      // afterwards and laid over the reviewed summary, so a fill at 45 shows 45 and not the limit
      // of 50.
      const outcome = await readEditOutcome(edit.request, client)
      return { order: applyOutcome(edit.summary, outcome), outcome }
    },
    // What was entered since is an edit of its own, and its form stays.
    (_changed, { payload: { edit } }, state) =>
      state.futuresEditOrder.editForm === edit.form
        ? actions.submitFuturesEditOrderSuccess(edit.request.orderId)
        : undefined,
    {
      scheduler,
      onRefused: fail,
      // The edit may have reached the venue all the same, so the history is fetched again beside
      // the error.
      onUnknown: (error, action) => [fail(error, action), fetchFuturesOrdersHistory()],
    },
  )

/** Keep the fields of the edited order in line with each other. */
export const createFuturesEditFieldEffects = (
  tickers: TickerSource,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  // Only the last total before the pause counts. The form is read after the pause, so it has the
  // latest price, and a total typed for an order that has since been left changes nothing.
  const adjustFuturesEditOrderSizeByTotal$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesEditOrderFormTotal),
      debounceTime(TYPING_PAUSE_IN_MS, scheduler),
      mergeMap(({ payload: { orderId, total } }) =>
        readEdit(state$.value, orderId).map(({ form, instrument }) => {
          // The market price is read for the form's side; with a trailing stop the deviation
          // counts too, so 410 at 200 and 2.5 per cent buys 2.
          const size = getSizeOfTotal(total, form, getMarketPrice(tickers, instrument, form.side), instrument)
          return actions.setFuturesEditOrderFormSize(orderId, size)
        }),
      ),
    )

  // A number entered in one unit means something else in another, so the deviation is worked out
  // anew with the market price. A form without one starts from the default.
  const futuresEditTrailingStopUnitChange$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesEditOrderFormTrailingStopMaxDeviationUnit),
      mergeMap(({ payload: { orderId, trailingStopDeviationUnit: unit } }) =>
        readEdit(state$.value, orderId).map(({ form, instrument }) =>
          actions.setFuturesEditOrderFormTrailingStopMaxDeviation(
            orderId,
            changeTrailingValue(
              form.trailingStopMaxDeviation ?? DEFAULT_TRAILING_DEVIATION,
              getMarketPrice(tickers, instrument, form.side),
              unit,
              instrument.priceDecimals,
            ),
          ),
        ),
      ),
    )

  // Made once, outside the stream, so the same keeper sees every price change in a row.
  const keepTotal = createTotalKeeper()
  // Price and size go out in one action, so the state never holds the new price with the old size:
  // 1 at 50 becomes 2 at 25. There is no pause here, unlike for the total.
  const adjustEditLimitPriceWithFixedTotal$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesEditOrderFormLimitPriceWithTotal),
      mergeMap(({ payload: { orderId, limitPrice } }) =>
        readEdit(state$.value, orderId).map(({ form, instrument }) =>
          actions.setFuturesEditOrderFormPrefilled(orderId, {
            ...form,
            ...keepTotal(form, limitPrice, instrument.quantityDecimals),
          }),
        ),
      ),
    )

  return [
    adjustFuturesEditOrderSizeByTotal$,
    futuresEditTrailingStopUnitChange$,
    adjustEditLimitPriceWithFixedTotal$,
  ]
}

/**
 * The effects on the real client and tickers. No scheduler is given, so the typing pause runs on
 * `asyncScheduler`, where the tests pass a clock of their own.
 */
export const futuresEditOrderEffects: readonly Effect[] = [
  createFuturesEditSubmission(futuresApiService),
  ...createFuturesEditFieldEffects(tickersService),
]
