/*
 * Sends a reviewed order, reads back what the exchange has made of it, and turns the end into
 * actions. An accepted order clears the form and loads what shows it; a refused one leaves the
 * form and reports the reason. When the answer is lost, the first effect reports an unknown
 * outcome and the second looks for the order in the market's lists. If it turns up, the form is
 * cleared then, or the order it replaces is exchanged for it.
 */
import type { SchedulerLike } from 'rxjs'
import {
  BalancesActions,
  ErrorActions,
  OpenOrdersActions,
  OpenPositionsActions,
  RefreshActions,
} from '@veltra/api/apiSlice'
import { createOrder as sendOrder, getOpenOrders, getOrderHistory } from '@veltra/api/operations/orders'
import { branchSelector } from '@veltra/app-shared/appState/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import {
  createOrder,
  createOrderError,
  createOrderSuccess,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { createOrderEpic } from '@veltra/order-form/sentOrders/createOrderEpic'
import type { OrderTerms } from '@veltra/order-form/sentOrders/OrderTerms'
import { createOrderSearch } from '@veltra/order-form/sentOrders/search.effects'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { replaceOrder } from '../edit/actions'
import { loadUntold } from '../openOrders/loadUntold'
import { clearForm } from './clearForm'
import { createMarketOrders } from './listMarketOrders'
import { consentSelector } from './orderParams'
import { readNewOutcome } from './outcome'
import { createNewRecordReader, type ListClient } from './records'
import { explainRefusal, getRefusalMessage } from './refusal'

/** Kept in place of the error when nobody knows what became of an order. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN'

/** The campaign that brought the user, when all of it is known. */
export const mapBranchParams = ({
  branchCampaign,
  branchMedium,
  branchSource,
}: Pick<RootState['branch'], 'branchCampaign' | 'branchMedium' | 'branchSource'>) =>
  branchCampaign && branchMedium && branchSource
    ? { utm_campaign: branchCampaign, utm_medium: branchMedium, utm_source: branchSource }
    : {}

/**
 * Built from the request alone: the consent, with the user's one-time code, is joined only in
 * place and so stays out of tracking. The fixed properties come last and win over request fields
 * of the same name.
 */
const describeOrder = ({ request }: ReviewedOrder, state: RootState) => ({
  ...request,
  ...mapBranchParams(branchSelector(state)),
  apiType: 'IAPI',
  formVersion: 'v2',
  product: 'spotMargin',
})

const trackFailure = (order: ReviewedOrder, message: string, state: RootState) =>
  trackEvent('Order Create Failed', { ...describeOrder(order, state), message })

/**
 * The key under which the API state files errors of this form, as apiErrors['order-form'].
 */
const CONTEXT = 'order-form'

/**
 * Everything that reaches the network comes in through this, so tests can put their own answers in
 * its place.
 */
interface Client extends ListClient {
  send: typeof sendOrder
}

/**
 * Two steps: the order is sent, then its record is read. A refusal rejects at the first one,
 * before anything is read.
 */
const place = async (
  { request }: ReviewedOrder,
  consent: ReturnType<typeof consentSelector>,
  signal: AbortSignal,
  client: Client,
): Promise<PlacedOrder> => {
  const { result } = (await client.send({ payload: { ...request, ...consent }, options: { signal } })).data
  // The order is too new to be asked for by its id, hence the reader that goes through the lists.
  const outcome = await readNewOutcome(result.transaction_id, createNewRecordReader(client), request)
  return { description: result.order_description, outcome }
}

/**
 * The numbers come from the request, not the summary, so they are those that were really sent. The
 * size counts in the quote currency when isInQuote is set.
 */
const describeTerms = ({ summary, request }: ReviewedOrder): OrderTerms => ({
  base: summary.base,
  quote: summary.quote,
  tradeType: request.direction,
  orderType: request.order_type,
  size: request.volume,
  isInQuote: request.volume_in_quote,
  price: request.price,
  price2: request.price2,
})

/** What may show the order, or has changed with it. */
const loadAnew = () => [
  RefreshActions.markAllRequiringUpdate(),
  OpenOrdersActions.resubscribe(),
  OpenOrdersActions.fetchDirect(),
  BalancesActions.fetchDirect(),
]

/**
 * Both effects belong together: without the search, an order whose answer got lost would leave its
 * form filled. They share the scheduler, so a test can steer the time of both.
 */
export const createSubmissionEffects = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createOrderEpic<typeof createOrder, PlacedOrder>(
    ({ payload: { order } }) => ({
      venue: 'spot',
      market: order.pair,
      terms: describeTerms(order),
      form: order.form,
    }),
    createOrder,
    ({ payload: { order } }, state, signal) => place(order, consentSelector(state), signal, client),
    ({ outcome }, { payload: { order } }, state) => {
      const { summary } = order
      // The state is still the one before the actions below, so the draft can be compared with the
      // order that was sent. clearForm decides from the two whether there is anything to clear.
      trackEvent('Order Create Successful', { txid: outcome.orderId, ...describeOrder(order, state) })
      return [
        ...clearForm(order, state),
        createOrderSuccess(summary.orderType, `${summary.base}/${summary.quote}`),
        ...loadUntold(outcome, state),
      ]
    },
    {
      scheduler,
      // Only an order with leverage can change the open positions, so others spare that request.
      shownBy: ({ payload: { order } }) => [
        RefreshActions.markAllRequiringUpdate(),
        ...(order.summary.leverage ? [OpenPositionsActions.fetchDirect()] : []),
      ],
      // No action here touches the draft, so the user can correct it and send again.
      // createOrderError makes the reducer forget the code.
      onRefused: (error, { payload: { order } }, state) => {
        const message = getRefusalMessage(error)
        // A missing code and a wrong one look alike here: both come as 'Permission denied'.
        if (explainRefusal(error).name === 'code') tradingTfaService.onTfaError(true)
        trackFailure(order, message, state)
        // Whoever has sent the order tells why, or asks for what is missing.
        return [
          ErrorActions.setApiError(CONTEXT, error as Error, { isSilent: true }),
          createOrderError(message),
        ]
      },
      // The original error says nothing about the order, which may well exist. A fixed message
      // stands in for it, and the draft stays until the search has found the order.
      onUnknown: (_error, { payload: { order } }, state) => {
        trackFailure(order, OUTCOME_UNKNOWN, state)
        return [
          ErrorActions.setApiError(CONTEXT, new Error(OUTCOME_UNKNOWN), { isSilent: true }),
          createOrderError(OUTCOME_UNKNOWN),
        ]
      },
    },
  ),
  createOrderSearch(
    'spot',
    {
      list: createMarketOrders(client),
      load: loadAnew,
      // An order that replaces another came from an edit, so the old id gives way to the new one
      // and no draft is touched.
      settle: ({ replaces, market: pair, form }, { outcome }, state) =>
        replaces
          ? replaceOrder(replaces, outcome.orderId)
          : clearForm({ pair, form: form as ReviewedOrder['form'] }, state),
    },
    scheduler,
  ),
]

export const createOrderEffects = createSubmissionEffects({
  send: sendOrder,
  getOpen: getOpenOrders,
  getHistory: getOrderHistory,
})
