import { omit } from 'es-toolkit/object'
import i18next from 'i18next'
import { ignoreElements, tap, type SchedulerLike } from 'rxjs'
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
import { createOrder as sendOrder } from '@veltra/api/operations/orders'
import { branchSelector } from '@veltra/app-shared/appState/selectors'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { showDialog } from '@veltra/platform/dialogs'
import {
  createOrder,
  createOrderError,
  createOrderSuccess,
  resetOrderForm,
  setDisplayVolume,
  type CreateOrderCallbacks,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import { orderParamsSelector } from './orderParams'
import { assetPairIdSelector, persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { orderSummarySelector } from './summary'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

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

const describeOrder = (state: RootState) => ({
  ...omit(orderParamsSelector(state), ['otp']),
  ...mapBranchParams(branchSelector(state)),
  apiType: 'IAPI',
  formVersion: 'v2',
  product: 'spotMargin',
})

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

interface SentOrder {
  readonly pair: string
  readonly summary?: TradeDetails
}

export const createSubmissionEffects = (
  send: typeof sendOrder,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const createOrder$ = createMoneyEpic(
    createOrder,
    async (_action, state, signal) => {
      const sent: SentOrder = { pair: assetPairIdSelector(state), summary: orderSummarySelector(state) }
      const { data } = await send({ payload: orderParamsSelector(state), options: { signal } })
      return { ...sent, result: data.result }
    },
    ({ pair, summary, result }, { payload: { onCreated } }, state) => {
      const { transaction_id: id, order_description: description } = result
      trackEvent('Order Create Successful', { ...(id && { txid: String(id) }), ...describeOrder(state) })
      onCreated(description, summary)
      return [
        ...(summary?.leverage ? [OpenPositionsActions.fetchDirect()] : []),
        clearForm(pair, state),
        RefreshActions.markAllRequiringUpdate(),
        createOrderSuccess(summary?.orderType ?? '', summary ? `${summary.base}/${summary.quote}` : ''),
      ]
    },
    {
      scheduler,
      onRefused: (error, { payload }) => {
        tellRefusal(error, payload)
        return [
          ErrorActions.setApiError(CONTEXT, error as Error, { useToast: true }),
          createOrderError(getMessage(error)),
        ]
      },
      onUnknown: (error, { payload: { onUnknown, onFailed } }) => {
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
  )

  const trackFailedOrder$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(createOrderError),
      tap(({ payload: { error: message } }) =>
        trackEvent('Order Create Failed', { ...describeOrder(state$.value), message }),
      ),
      ignoreElements(),
    )

  return [createOrder$, trackFailedOrder$]
}

export const createOrderEffects = createSubmissionEffects(sendOrder)
