import { groupBy, mergeMap, type SchedulerLike } from 'rxjs'
import { getMarketAlertTriggers, setMarketAlertTriggerState } from '@veltra/api/operations/markets'
import { trackEvent } from '@veltra/app-shared/tracking'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { handlePrivateRequestError } from '@veltra/market-data/errorAlerts/errorAlerts'
import * as actions from './actions'
import { getMarketKey } from './getMarketKey'
import { formattedPairName, MAX_ALERTS_PER_PAGE } from './priceAlertItem'

const MAX_ALERTS_OF_MARKET = 10
const PAUSE = 2000

const CLIENT = { getMarketAlertTriggers, setMarketAlertTriggerState }

export const createPriceAlertsEffects = (client = CLIENT, scheduler?: SchedulerLike): readonly Effect[] => {
  const loadActive$ = createLoadingStateEpic(
    actions.loadActivePriceAlerts,
    ({ payload }) =>
      client.getMarketAlertTriggers({
        query: { limit: MAX_ALERTS_PER_PAGE, sort: 'created', ...payload.params },
      }),
    ({ data }) => actions.storeActivePriceAlerts(data.result?.items ?? []),
    { throttleMs: PAUSE, scheduler },
  )

  const loadOfMarket$ = createLoadingStateEpic(
    actions.loadActivePriceAlertsByAssetPair,
    ({ payload: { params } }) => {
      const { base, quote, instrument, limit } = params
      return client.getMarketAlertTriggers({
        query: {
          limit: limit || MAX_ALERTS_OF_MARKET,
          sort: 'created',
          market_is_future: !!instrument,
          market_pair_name:
            instrument ?? formattedPairName({ pairName: `${base}/${quote}`, action: 'create' }),
        },
      })
    },
    ({ data }, { payload }) =>
      actions.storeActivePriceAlertsByAssetPair(getMarketKey(payload.params), data.result?.items ?? []),
    { throttleMs: PAUSE, scheduler },
  )

  /** Who opens one market right after another needs the alerts of both. */
  const loadOfEachMarket$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.loadActivePriceAlertsByAssetPair),
      groupBy(({ payload }) => getMarketKey(payload.params)),
      mergeMap(ofOneMarket$ => loadOfMarket$(ofOneMarket$, state$)),
    )

  const delete$ = createLoadingStateEpic(
    actions.deleteActivePriceAlerts,
    ({ payload: { params } }) =>
      client.setMarketAlertTriggerState({ payload: { ids: params.ids, state: 'archived' } }),
    ({ data }) => {
      trackEvent('Price alert deleted')
      return actions.removeActivePriceAlerts(data.result?.affected_ids ?? [])
    },
    {
      allowConcurrentExecution: true,
      onCatchError: (error, _action, state) => void handlePrivateRequestError(error, state),
      scheduler,
    },
  )

  return [loadActive$, loadOfEachMarket$, delete$]
}

export const priceAlertsEffects = createPriceAlertsEffects()
