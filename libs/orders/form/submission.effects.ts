import i18next from 'i18next'
import type { SchedulerLike } from 'rxjs'
import {
  BalancesActions,
  ErrorActions,
  OpenOrdersActions,
  OpenPositionsActions,
  RefreshActions,
} from '@veltra/api/apiSlice'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { failUnsent, wasNeverSent } from '@veltra/api/csrf'
import { TimeInForce } from '@veltra/api/enumerations'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import {
  createOrder as sendOrder,
  getOpenOrders,
  getOrderHistory,
  readOrder,
} from '@veltra/api/operations/orders'
import { branchSelector } from '@veltra/app-shared/appState/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { attemptSelector, beginAttempt, endAttempt } from '@veltra/order-form/attempts'
import {
  createOrder,
  createOrderError,
  createOrderSuccess,
  resetOrderForm,
  setDisplayVolume,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import { getWish, type ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { showDialog } from '@veltra/platform/dialogs'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { findKnownOrders, findLostOrder } from './earlierOrder'
import { consentSelector } from './orderParams'
import { readSpotOutcome } from './outcome'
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

/** Stays until the user has read it: a second try may place a second order. */
const showUnknownOutcome = () =>
  void showDialog({
    title: i18next.t('Errors.noAnswer.title'),
    message: i18next.t('Errors.noAnswer.message'),
  })

/** Whether the form still holds the order that was sent. A price that follows the market may have moved meanwhile. */
const isUnchanged = ({ pair, form }: ReviewedOrder, state: RootState) => {
  const now = state.spotCreateOrder.orderForms[pair]
  if (!now) return false
  const current = now.followsMarket ? { ...now, price: form.price } : now
  return getWish({ pair, form: current }) === getWish({ pair, form })
}

/** Makes room for the next order. What the user has typed since belongs to that one. */
const clearForm = (order: ReviewedOrder, state: RootState): readonly Action[] => {
  if (state.spotCreateOrder.formInUse === order.pair || !isUnchanged(order, state)) return []
  return [
    persistOrderFormDetailsSelector(state) ? setDisplayVolume(order.pair, null) : resetOrderForm(order.pair),
  ]
}

interface Client {
  send: typeof sendOrder
  read: typeof readOrder
  getOpen: typeof getOpenOrders
  getHistory: typeof getOrderHistory
}

const AT_ONCE: readonly string[] = ['market', 'settle-position']

const place = async (
  { request }: ReviewedOrder,
  consent: ReturnType<typeof consentSelector>,
  signal: AbortSignal,
  { send, read }: Client,
): Promise<PlacedOrder> => {
  const { result } = (await send({ payload: { ...request, ...consent }, options: { signal } })).data
  const endsAtOnce = request.time_in_force === TimeInForce.IOC || AT_ONCE.includes(request.order_type)
  const outcome = await readSpotOutcome(result.transaction_id, read, endsAtOnce ? 'ended' : 'taken')
  return { description: result.order_description, outcome, isRepeated: false }
}

/** Places an order again whose answer was lost, unless the exchange has it by now. */
const placeAgain = async (
  order: ReviewedOrder,
  attempt: Parameters<typeof findLostOrder>[1],
  client: Client,
  tryToPlace: () => Promise<PlacedOrder>,
): Promise<PlacedOrder> => {
  const look = () => findLostOrder(order.request, attempt, client)
  const found = (await look().catch(failUnsent)) ?? undefined
  if (found) return { ...found, isRepeated: true }
  try {
    return await tryToPlace()
  } catch (error) {
    // The first one may have come late, and be the very reason for the refusal.
    const late = isRefusal(error) ? await look().catch(() => undefined) : undefined
    if (late) return { ...late, isRepeated: true }
    throw error
  }
}

export const createSubmissionEffects = (client: Client, scheduler?: SchedulerLike): readonly Effect[] => [
  createMoneyEpic(
    createOrder,
    ({ payload: { order } }, state, signal) => {
      const attempt = attemptSelector(state, getWish(order))
      const tryToPlace = () => place(order, consentSelector(state), signal, client)
      return attempt?.isRepeated ? placeAgain(order, attempt, client, tryToPlace) : tryToPlace()
    },
    ({ outcome }, { payload: { order } }, state) => {
      const { summary } = order
      trackEvent('Order Create Successful', { txid: outcome.orderId, ...describeOrder(order, state) })
      return [
        endAttempt(getWish(order)),
        ...(summary.leverage ? [OpenPositionsActions.fetchDirect()] : []),
        ...clearForm(order, state),
        RefreshActions.markAllRequiringUpdate(),
        createOrderSuccess(summary.orderType, `${summary.base}/${summary.quote}`),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { order } }, state) =>
        beginAttempt(getWish(order), findKnownOrders(order.request, state)),
      onRefused: (error, { payload: { order } }, state) => {
        const message = getRefusalMessage(error)
        // Whoever has sent the code tells that it was wrong, or asks for the one that was missing.
        const isSilent = explainRefusal(error).name === 'code'
        if (isSilent) tradingTfaService.onTfaError(true)
        trackFailure(order, message, state)
        return [
          // Whoever couldn't look for the first order still doesn't know about it.
          ...(wasNeverSent(error) ? [] : [endAttempt(getWish(order))]),
          ErrorActions.setApiError(CONTEXT, error as Error, { useToast: true, isSilent }),
          createOrderError(message),
        ]
      },
      onUnknown: (_error, { payload: { order } }, state) => {
        trackFailure(order, OUTCOME_UNKNOWN, state)
        showUnknownOutcome()
        return [
          ErrorActions.setApiError(CONTEXT, new Error(OUTCOME_UNKNOWN), { isSilent: true }),
          createOrderError(OUTCOME_UNKNOWN),
          RefreshActions.markAllRequiringUpdate(),
          OpenOrdersActions.resubscribe(),
          OpenOrdersActions.fetchDirect(),
          BalancesActions.fetchDirect(),
        ]
      },
    },
  ),
]

export const createOrderEffects = createSubmissionEffects({
  send: sendOrder,
  read: readOrder,
  getOpen: getOpenOrders,
  getHistory: getOrderHistory,
})
