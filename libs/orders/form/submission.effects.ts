import type { SchedulerLike } from 'rxjs'
import {
  BalancesActions,
  ErrorActions,
  OpenOrdersActions,
  OpenPositionsActions,
  RefreshActions,
} from '@veltra/api/apiSlice'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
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
import { followOrderSearch } from '@veltra/order-form/sentOrders/followSearch'
import { knownOrders } from '@veltra/order-form/sentOrders/knownOrders'
import { sentOrders } from '@veltra/order-form/sentOrders/notes'
import { createOrderSearch } from '@veltra/order-form/sentOrders/search.effects'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { replaceOrder } from '../edit/actions'
import { clearForm } from './clearForm'
import { createMarketOrders } from './listMarketOrders'
import { userHashSelector } from '@veltra/user-account/identity'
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

const describeOrder = ({ request }: ReviewedOrder, state: RootState) => ({
  ...request,
  ...mapBranchParams(branchSelector(state)),
  apiType: 'IAPI',
  formVersion: 'v2',
  product: 'spotMargin',
})

const trackFailure = (order: ReviewedOrder, message: string, state: RootState) =>
  trackEvent('Order Create Failed', { ...describeOrder(order, state), message })

const CONTEXT = 'order-form'

interface Client extends ListClient {
  send: typeof sendOrder
}

const place = async (
  { request }: ReviewedOrder,
  consent: ReturnType<typeof consentSelector>,
  signal: AbortSignal,
  client: Client,
): Promise<PlacedOrder> => {
  const { result } = (await client.send({ payload: { ...request, ...consent }, options: { signal } })).data
  const outcome = await readNewOutcome(result.transaction_id, createNewRecordReader(client), request)
  return { description: result.order_description, outcome }
}

const noteOrder = (name: string, { pair, form, summary, request }: ReviewedOrder, state: RootState) => {
  const live = Object.keys(spotOpenOrdersSelector(state) ?? {})
  sentOrders.note({
    name,
    venue: 'spot',
    user: userHashSelector(state) ?? '',
    market: pair,
    side: request.direction,
    size: request.volume,
    form,
    summary,
    known: knownOrders.of(pair, live),
  })
}

/** What may show the order, or has changed with it. */
const loadAnew = () => [
  RefreshActions.markAllRequiringUpdate(),
  OpenOrdersActions.resubscribe(),
  OpenOrdersActions.fetchDirect(),
  BalancesActions.fetchDirect(),
]

const followSearch$ = followOrderSearch('spot', {
  load: loadAnew,
  settle: ({ replaces, market: pair, form }, { outcome }, state) =>
    replaces
      ? replaceOrder(replaces, outcome.orderId)
      : clearForm({ pair, form: form as ReviewedOrder['form'] }, state),
})

export const createSubmissionEffects = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createMoneyEpic(
    createOrder,
    ({ payload: { order } }, state, signal) => place(order, consentSelector(state), signal, client),
    ({ outcome }, { payload: { order, name } }, state) => {
      const { summary } = order
      sentOrders.tell(outcome.orderId)
      sentOrders.drop(name)
      trackEvent('Order Create Successful', { txid: outcome.orderId, ...describeOrder(order, state) })
      return [
        ...clearForm(order, state),
        createOrderSuccess(summary.orderType, `${summary.base}/${summary.quote}`),
      ]
    },
    {
      scheduler,
      shownBy: ({ payload: { order } }) => [
        RefreshActions.markAllRequiringUpdate(),
        ...(order.summary.leverage ? [OpenPositionsActions.fetchDirect()] : []),
      ],
      onBeforeAsyncAction: ({ payload: { order, name } }, state) => noteOrder(name, order, state),
      onRefused: (error, { payload: { order, name } }, state) => {
        sentOrders.drop(name)
        const message = getRefusalMessage(error)
        if (explainRefusal(error).name === 'code') tradingTfaService.onTfaError(true)
        trackFailure(order, message, state)
        // Whoever has sent the order tells why, or asks for what is missing.
        return [
          ErrorActions.setApiError(CONTEXT, error as Error, { isSilent: true }),
          createOrderError(message),
        ]
      },
      // The search for it tells the user, and the next order waits for nothing.
      onUnknown: (_error, { payload: { order, name } }, state) => {
        trackFailure(order, OUTCOME_UNKNOWN, state)
        sentOrders.markLost(name)
        return [
          ErrorActions.setApiError(CONTEXT, new Error(OUTCOME_UNKNOWN), { isSilent: true }),
          createOrderError(OUTCOME_UNKNOWN),
        ]
      },
    },
  ),
  createOrderSearch('spot', createMarketOrders(client), scheduler),
  followSearch$,
]

export const createOrderEffects = createSubmissionEffects({
  send: sendOrder,
  getOpen: getOpenOrders,
  getHistory: getOrderHistory,
})
