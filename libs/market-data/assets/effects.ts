/*
 * Turns load actions into client requests, and their answers into the set actions that the reducer
 * stores. Failed requests are repeated without limit at growing intervals. The currency assets,
 * the pairs and the georestricted pairs also dispatch an error action at each failure, which lets
 * the start-up go on while the retries continue. Market caps are requested only when the held ones
 * are too old. Client and scheduler are passed in, so tests can replace both.
 */
import type { SchedulerLike } from 'rxjs'
import { AssetClass } from '@veltra/api/operations/marketRecords'
import type * as operations from '@veltra/api/operations/markets'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic, type LoadingStateOptions } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import { marketsClient, START_REQUESTS } from '../marketRequests'
import * as actions from './actions'
import { updateAssetsColorCode } from './colors'
import { localCurrencyEnabledSelector, marketCapDataHasLoadedSelector } from './selectors'

/** The requests that the effects send. */
export type AssetsClient = Pick<
  typeof operations,
  'getAssetInfo' | 'getPairs' | 'getMarketCap' | 'getAssetVolumesWindow'
>

const ONE_DAY_IN_MINUTES = 1440
const ONE_MINUTE_IN_MS = 60_000

/**
 * The waits double from 5 seconds up to the cap: 5000, 10,000, 20,000 and 40,000 ms, then 60,000
 * each time.
 */
const retryDelay = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 })

/** Whether the held market caps are older than asked for. */
const isMarketCapRequestDue = (maxAgeInMins: number, state: RootState) => {
  const { fetchedAtTimestamp } = state.assets.marketCaps
  // Without a stored result or timestamp there is no age to compare, and a limit of 0 forces a
  // request however new the data is.
  if (!marketCapDataHasLoadedSelector(state) || !fetchedAtTimestamp || !maxAgeInMins) return true
  // Only full minutes count and the comparison is strict: with a limit of 10, data aged 10 minutes
  // 59 seconds is kept, and at 11 minutes it is due.
  return Math.trunc((Date.now() - fetchedAtTimestamp) / ONE_MINUTE_IN_MS) > maxAgeInMins
}

/** The reference data of the markets. Everything is asked for until it has arrived. */
export const createAssetsEffects = (client: AssetsClient, scheduler?: SchedulerLike): readonly Effect[] => {
  const untilItArrives = { retries: Infinity, retryDelay, scheduler }
  const tellingOfErrors = (toAction: (error: unknown) => Action): LoadingStateOptions<Action> => ({
    ...untilItArrives,
    onEachError: toAction,
  })

  // The order of the two actions matters: the local currencies are copied from the euro in the
  // stored list, and setAssets replaces that list, including any local currencies added before.
  const loadAssets$ = createLoadingStateEpic(
    actions.loadAssets,
    () => client.getAssetInfo(START_REQUESTS.assets),
    ({ data }, _action, state) => [
      actions.setAssets(updateAssetsColorCode(data.result ?? []), AssetClass.Currency),
      ...(localCurrencyEnabledSelector(state) ? [actions.setLocalCurrencyAssets()] : []),
    ],
    tellingOfErrors(actions.loadAssetsError),
  )

  const loadPairs$ = createLoadingStateEpic(
    actions.loadPairs,
    () => client.getPairs(START_REQUESTS.pairs),
    ({ data }) => actions.setPairs(data.result ?? [], AssetClass.Currency),
    tellingOfErrors(actions.loadPairsError),
  )

  // The answer is filtered by class again, so that an asset of another class can't end up in the
  // equities list. Failures dispatch no action here, as the start-up flags don't depend on
  // equities.
  const loadEquitiesAssets$ = createLoadingStateEpic(
    actions.loadEquitiesAssets,
    () => client.getAssetInfo({ query: { asset_class: AssetClass.Equity } }),
    ({ data: { result = [] } }) =>
      actions.setAssets(
        result.filter(({ asset_class }) => asset_class === AssetClass.Equity),
        AssetClass.Equity,
      ),
    untilItArrives,
  )

  const loadEquitiesPairs$ = createLoadingStateEpic(
    actions.loadEquitiesPairs,
    () => client.getPairs({ query: { base_asset_class: AssetClass.Equity } }),
    ({ data: { result = [] } }) =>
      actions.setPairs(
        result.filter(({ base_asset_class }) => base_asset_class === AssetClass.Equity),
        AssetClass.Equity,
      ),
    untilItArrives,
  )

  const loadGeorestrictedPairs$ = createLoadingStateEpic(
    actions.loadGeorestrictedPairs,
    () => client.getPairs(START_REQUESTS.georestrictedPairs),
    // Without a list the stored names stay.
    ({ data: { result = [] } }) =>
      result.length > 0 ? actions.setGeorestrictedPairNames(result.map(({ name }) => name)) : undefined,
    tellingOfErrors(actions.loadGeorestrictedPairsError),
  )

  // The filter sees the state before a request is sent. The timestamp is taken when the answer
  // arrives, so the age excludes the time spent on retries. An answer without a result is stored
  // as an empty record, which counts as loaded until it is too old.
  const loadAssetMarketCaps$ = createLoadingStateEpic(
    actions.loadAssetMarketCaps,
    () => client.getMarketCap({ query: { sort_by: 'market_cap', sort_order: 'descending', tradable: true } }),
    ({ data: { result, errors } }) => actions.setAssetMarketCaps(Date.now(), result?.data ?? {}, errors),
    { ...untilItArrives, filter: ({ payload }, state) => isMarketCapRequestDue(payload.maxAgeInMins, state) },
  )

  const loadVolumes$ = createLoadingStateEpic(
    actions.loadVolumes,
    () => client.getAssetVolumesWindow({ query: { timeframe: ONE_DAY_IN_MINUTES } }),
    ({ data }) => actions.setVolumes(data.result?.items ?? {}),
    untilItArrives,
  )

  return [
    loadAssets$,
    loadPairs$,
    loadEquitiesAssets$,
    loadEquitiesPairs$,
    loadGeorestrictedPairs$,
    loadAssetMarketCaps$,
    loadVolumes$,
  ]
}

export const assetsEffects = createAssetsEffects(marketsClient)
