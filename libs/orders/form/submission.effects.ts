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
import {
  API_BM_ACQUISITION_LIMIT_EXCEEDED,
  API_EBM_CAL_LIMIT_EXCEEDED,
  convertIAPIErrorToEAPIError,
  getApiErrorCode,
  getApiErrors,
} from '@veltra/api/errorCodes'
import { createOrder as sendOrder, readOrder } from '@veltra/api/operations/orders'
import { branchSelector } from '@veltra/app-shared/appState/selectors'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import {
  createOrder,
  createOrderError,
  createOrderSuccess,
  resetOrderForm,
  setDisplayVolume,
  type CreateOrderCallbacks,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { showDialog } from '@veltra/platform/dialogs'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { attemptSelector, beginAttempt, endAttempt } from '@veltra/order-form/attempts'
import { fetchOrderHistoryInfiniteQuery } from '../closedOrders/orderHistoryQuery'
import { consentSelector } from './orderParams'
import { learnOutcome, rememberOrders } from './outcome'
import { getWish, type ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'

/** The exchange's reasons for letting somebody only reduce a position. */
export const ecpErrorMap: Readonly<Record<string, ReduceOnlyReason | undefined>> = {
  'Order:Reduce only': 'reduce-only',
  'Order:Reduce only:Non-ECP': 'non-ecp',
  'Order:Reduce only:Insufficient Tier': 'tier',
}

/** Kept in place of the error when nobody knows what became of an order. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN'

const CANADIAN_LIMITS: readonly unknown[] = [API_EBM_CAL_LIMIT_EXCEEDED, API_BM_ACQUISITION_LIMIT_EXCEEDED]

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

const getMessage = (error: unknown) => {
  const { message } = convertIAPIErrorToEAPIError(error) as Partial<Error>
  return message ?? ''
}

const tellRefusal = (error: unknown, callbacks: CreateOrderCallbacks) => {
  const reason = ecpErrorMap[getMessage(error)]
  if (reason) return callbacks.onEcpError?.(reason)
  const code = getApiErrorCode(error)
  if (CANADIAN_LIMITS.includes(code)) {
    callbacks.onCALimitExceeded?.(syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY) ?? false)
  }
  if (getApiErrors(error)?.[0]?.type !== 'Permission denied') return callbacks.onFailed?.(error, code)
  tradingTfaService.onTfaError(true)
  callbacks.onTfaError?.()
}

const CONTEXT = 'order-form'

/** Stays until the user has read it: a second try may place a second order. */
const showUnknownOutcome = () =>
  void showDialog({
    title: i18next.t('Errors.noAnswer.title'),
    message: i18next.t('Errors.noAnswer.message'),
  })

const clearForm = (pair: string, state: RootState): Action =>
  persistOrderFormDetailsSelector(state) ? setDisplayVolume(pair, null) : resetOrderForm(pair)

interface Client {
  send: typeof sendOrder
  read: typeof readOrder
  /** Brings the closed orders up to date. */
  loadHistory: () => Promise<unknown>
}

export const createSubmissionEffects = (
  { send, read, loadHistory }: Client,
  scheduler?: SchedulerLike,
): readonly Effect[] => [
  createMoneyEpic(
    createOrder,
    async ({ payload: { order } }, state, signal) => {
      const attempt = attemptSelector(state, getWish(order))
      const getStanding = attempt?.isRepeated ? await rememberOrders(state, loadHistory) : () => undefined
      const payload = { ...order.request, ...consentSelector(state) }
      const place = async (name: string | undefined): ReturnType<typeof send> => {
        const answer = await send({ payload, options: { signal } })
        // Whoever has canceled the first one asks for another. Its name follows from the first, so that it is taken once, too.
        const isGone = getStanding(answer.data.result.transaction_id) === 'untraded'
        return isGone ? place(`${name}-next`) : answer
      }
      const { transaction_id: id, order_description: description } = (await place(attempt?.name)).data.result
      const { acceptedAs, summary } = await learnOutcome(order, id, read)
      return { id, description, summary, acceptedAs: getStanding(id) ? 'repeated' : acceptedAs }
    },
    ({ id, description, acceptedAs, summary }, { payload: { order, onCreated } }, state) => {
      trackEvent('Order Create Successful', {
        ...(id && { txid: String(id) }),
        ...describeOrder(order, state),
      })
      onCreated(description, summary, acceptedAs)
      return [
        endAttempt(getWish(order)),
        ...(summary.leverage ? [OpenPositionsActions.fetchDirect()] : []),
        clearForm(order.pair, state),
        RefreshActions.markAllRequiringUpdate(),
        createOrderSuccess(summary.orderType, `${summary.base}/${summary.quote}`),
      ]
    },
    {
      scheduler,
      onBeforeAsyncAction: ({ payload: { order } }) => beginAttempt(getWish(order)),
      onRefused: (error, { payload }, state) => {
        tellRefusal(error, payload)
        trackFailure(payload.order, getMessage(error), state)
        return [
          endAttempt(getWish(payload.order)),
          ErrorActions.setApiError(CONTEXT, error as Error, { useToast: true }),
          createOrderError(getMessage(error)),
        ]
      },
      onUnknown: (error, { payload: { order, onUnknown, onFailed } }, state) => {
        trackFailure(order, OUTCOME_UNKNOWN, state)
        if (onUnknown) onUnknown()
        else onFailed?.(error, getApiErrorCode(error))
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
  loadHistory: fetchOrderHistoryInfiniteQuery,
})
