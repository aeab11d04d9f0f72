/*
 * Turns the creating, changing and deleting of price alerts into requests to the exchange, and the
 * answers into actions for the list and the form. What the exchange confirms is also kept in the
 * sent alerts that are passed in, so that a list read around the same time can be corrected with
 * it. A failure becomes a code, which goes to the form after creating or changing and into a toast
 * after deleting. After a failure, or an answer that leaves the list uncertain, the active alerts
 * are fetched again.
 */
import type { SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes/getApiErrorCode'
import { getApiErrors } from '@veltra/api/errorCodes/getApiErrors'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { NewMarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type * as markets from '@veltra/api/operations/markets'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import * as actions from './actions'
import * as formActions from './formActions'
import { ALERT_GONE, ALERT_UNCONFIRMED } from './errorTranslationsMap'
import { normalizeAlertPrice } from './priceAlertItem'
import type { SentAlerts } from './sentAlerts'
import { showAlertFailure } from './showAlertFailure'

export type SubmissionClient = Pick<
  typeof markets,
  'createMarketAlertTrigger' | 'updateMarketAlertTrigger' | 'setMarketAlertTriggerState'
>

interface Terms {
  /** Common names with a slash, or the symbol of a future. */
  pairName: string
  isFutures: boolean
  predicate: actions.AlertPredicate
  price: string
}

/**
 * Creating and changing share this shape; a change puts the alert's id beside it. The price passes
 * through normalizeAlertPrice before it becomes the threshold.
 */
const toTrigger = ({ pairName, isFutures, predicate, price }: Terms): NewMarketAlertTrigger => ({
  condition: {
    type: 'comparison',
    predicate,
    left: { type: 'trading_pair_price', pair_name: pairName, is_futures: isFutures },
    right: { type: 'threshold', value: normalizeAlertPrice(price) },
  },
  handlers: [{ type: 'notification' }],
})

const trackTerms = (event: string, { pairName, predicate, price }: Terms) =>
  trackEvent(event, { assetId: pairName, trigger: predicate, price })

/** The exchange's own word, or the key of a text where only the status tells why. */
const getCode = (error: unknown) => {
  // Without a refusal it is open whether the request took effect, hence a code of its own.
  if (!isRefusal(error)) return ALERT_UNCONFIRMED
  const [reason] = getApiErrors(error) ?? []
  // The first error decides. One about the field "id" means that the alert is gone; otherwise its
  // type is the code, and getApiErrorCode steps in where no type is given.
  return reason?.field === 'id' ? ALERT_GONE : (reason?.type ?? getApiErrorCode(error).value)
}

/**
 * Creates, changes and deletes alerts. After a failure the list is looked at: the exchange may have done what it was asked all the
 * same, or refused it for what another device has done.
 */
export const createSubmissionEffects = (
  client: SubmissionClient,
  sent: SentAlerts,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  // Shared by the three effects, which spread it and add their own handlers. The timeout is 30
  // seconds.
  const options = { allowConcurrentExecution: true, timeout: 30_000, scheduler }
  return [
    createLoadingStateEpic(
      formActions.createPriceAlert,
      ({ payload }, _state, signal) =>
        client.createMarketAlertTrigger({ payload: toTrigger(payload), options: { signal } }),
      ({ data: { result } }, { payload }) => {
        payload.onSuccess?.()
        // The answer may come without the alert. Then there is nothing to keep or to add, and the
        // list is fetched instead.
        if (result) sent.keep(result)
        return [
          result ? actions.addCreatedActivePriceAlert(result) : actions.refetchActivePriceAlerts(),
          formActions.setCreateAlertSuccess(true),
          formActions.setCreateAlertError(null),
        ]
      },
      {
        ...options,
        onBeforeAsyncAction: () => formActions.setCreateAlertSuccess(false),
        onCatchError: (error, { payload }) => {
          trackTerms('Price alert create failure', payload)
          const code = getCode(error)
          payload.onError?.(code)
          return [formActions.setCreateAlertError(code), actions.refetchActivePriceAlerts()]
        },
      },
    ),
    createLoadingStateEpic(
      formActions.editPriceAlert,
      ({ payload }, _state, signal) =>
        client.updateMarketAlertTrigger({
          payload: { id: payload.alertId, ...toTrigger(payload) },
          options: { signal },
        }),
      ({ data: { result } }, { payload }) => {
        trackTerms('Edit price alert successful', payload)
        if (result) sent.keep(result)
        return [
          result ? actions.updateActivePriceAlert(result) : actions.refetchActivePriceAlerts(),
          formActions.setEditAlertSuccess(true),
        ]
      },
      {
        ...options,
        // Takes back the success of an earlier change, so that the form doesn't show it for the
        // one that begins now.
        onBeforeAsyncAction: () => formActions.setEditAlertSuccess(false),
        onCatchError: (error, { payload }) => {
          trackTerms('Edit price alert failure', payload)
          const code = getCode(error)
          payload.onError?.(code)
          return [formActions.setEditAlertError(code), actions.refetchActivePriceAlerts()]
        },
      },
    ),
    createLoadingStateEpic(
      actions.deleteActivePriceAlerts,
      ({ payload: { params } }) =>
        client.setMarketAlertTriggerState({ payload: { ids: params.ids, state: 'archived' } }),
      ({ data }, { payload: { params } }) => {
        trackEvent('Price alert deleted')
        // Missing ids count as none: nothing leaves the list that the exchange hasn't confirmed.
        const removed = data.result?.affected_ids ?? []
        sent.keepDeleted(removed)
        // One that has gone off meanwhile is in the history now.
        const isStale = removed.length < params.ids.length
        // With three ids asked for and two affected, 2 < 3 holds: the two are removed at once, and
        // the fetch settles what became of the third.
        return [
          actions.removeActivePriceAlerts(removed),
          ...(isStale ? [actions.refetchActivePriceAlerts()] : []),
        ]
      },
      {
        ...options,
        onCatchError: error => {
          showAlertFailure(actions.deleteActivePriceAlerts.type, getCode(error))
          return actions.refetchActivePriceAlerts()
        },
      },
    ),
  ]
}
