/*
 * Asks the exchange for addresses, methods, limits, statuses and decoded Lightning requests, and
 * turns each answer into actions for the reducer. A filter on most loads skips what the state
 * already holds unless the action insists. Those same loads clear the last load error before they
 * ask, and on failure they record the new one along with a value that settles the entry. Signing
 * out cancels a load under way.
 */
import { groupBy } from 'es-toolkit/array'
import { mapValues } from 'es-toolkit/object'
import type { SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import type * as operations from '@veltra/api/operations/withdrawals'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { sortByWeight } from '../deposits/methodLists'
import { BITCOIN_LIGHTNING_METHOD } from '../methodNames'
import * as actions from './actions'
import {
  allWOAddressesSelector,
  allWithdrawalAddressesSelector,
  loadedAllWithdrawalMethodsSelector,
  temporaryFeatureFlagsSelector,
  withdrawalLimitsForAssetSelector,
  withdrawalMethodsSelector,
} from './selectors'
import type { SentAddresses } from './sentAddresses'

type LoadsClient = Pick<
  typeof operations,
  | 'decodeWithdrawalRequest'
  | 'getWithdrawalMethods'
  | 'getWithdrawalsLimits'
  | 'getWithdrawalStatus'
  | 'listWithdrawalAddresses'
  | 'withdrawalMethodsInfo'
>

/**
 * Without a code the reducer falls back to the error of the last change, so starting a load
 * doesn't hide that a change has failed.
 */
const clearError = () => actions.setWithdrawalLoadError()
const tellError = (error: unknown) => actions.setWithdrawalLoadError(getApiErrorCode(error))

const isOrchestrated = (state: RootState) =>
  temporaryFeatureFlagsSelector(state).enableWithdrawalOrchestration
/**
 * With the switch off the parameter is left out of the query altogether, not sent as false.
 */
const askForOrchestration = (state: RootState) =>
  isOrchestrated(state) ? { withdrawal_orchestration: true } : {}

const createAddressLoad = (client: LoadsClient, sent: SentAddresses, scheduler: SchedulerLike): Effect => {
  // Without an asset this is false, so a request for the addresses of all assets never asks for
  // those of orchestration.
  const isOrchestratedFor = (state: RootState, asset?: string) =>
    asset !== undefined && isFiatAssetSelector(state, { assetName: asset }) && isOrchestrated(state)

  return createLoadingStateEpic(
    actions.loadWithdrawalAddresses,
    async ({ payload: { asset } }, state) => {
      // Has to come before the request, so that the correction covers the whole time the answer is
      // on its way.
      const correct = sent.beginRead()
      const { data } = await client.listWithdrawalAddresses({
        query: { asset, ...(isOrchestratedFor(state, asset) && { withdrawal_orchestration: true }) },
      })
      return correct(data.result ?? [])
    },
    (result, { payload: { asset } }, state) => {
      // An address without the flag belongs to the others, so the two lists together hold each
      // address of the answer once.
      const ofOrchestration = result.filter(address => address.withdrawal_orchestration === true)
      const others = result.filter(address => address.withdrawal_orchestration !== true)
      // An empty list means "none left" only if orchestration was asked for. Otherwise it says
      // nothing, and the addresses of orchestration already held must stay.
      const areTold = isOrchestratedFor(state, asset) || ofOrchestration.length > 0
      // Keeps what the answer doesn't cover. If a EUR and a USD address are held and EUR is
      // loaded, the USD one stays and the EUR one gives way to the answer. Without an asset
      // nothing is kept, as the answer covers them all.
      const ofOtherAssets = allWOAddressesSelector(state).filter(
        address => asset !== undefined && address.asset !== asset,
      )
      // Without an asset the groups replace the whole record. With one, only its entry changes,
      // and it is written even when empty, which marks the asset as loaded.
      return [
        ...(areTold ? [actions.setWOAddresses([...ofOtherAssets, ...ofOrchestration])] : []),
        actions.setWithdrawalAddresses(
          asset === undefined
            ? groupBy(others, address => address.asset ?? '')
            : { ...allWithdrawalAddressesSelector(state), [asset]: others },
        ),
      ]
    },
    {
      timeout: 10_000,
      cancelStream: filterSignOutAction,
      scheduler,
      // An empty list is truthy, so an asset known to have no addresses isn't asked for again
      // unless the cache is ignored.
      filter: ({ payload: { asset, ignoreCache } }, state) =>
        ignoreCache === true || asset === undefined || !allWithdrawalAddressesSelector(state)[asset],
      onBeforeAsyncAction: clearError,
      // An asset without a list gets an empty one, which ends the wait for it but also counts as
      // loaded in the filter above. A failed load of all assets changes no addresses, only the
      // error.
      onCatchError: (error, { payload: { asset } }, state) => {
        const held = allWithdrawalAddressesSelector(state)
        return [
          tellError(error),
          // Addresses that are there stay: one of them may be chosen already.
          ...(asset === undefined || held[asset]
            ? []
            : [actions.setWithdrawalAddresses({ ...held, [asset]: [] })]),
        ]
      },
    },
  )
}

const createMethodLoads = (client: LoadsClient, scheduler: SchedulerLike): readonly Effect[] => {
  const options = {
    timeout: 10_000,
    cancelStream: filterSignOutAction,
    scheduler,
    onBeforeAsyncAction: clearError,
  }
  return [
    createLoadingStateEpic(
      actions.loadWithdrawalMethods,
      ({ payload: { asset } }, state) =>
        client.withdrawalMethodsInfo({ path: { asset }, query: askForOrchestration(state) }),
      ({ data: { result = [] } }, { payload: { asset } }, state) =>
        actions.setWithdrawalMethods({ ...state.withdrawal.methods, [asset]: sortByWeight(result) }),
      {
        ...options,
        // Looks at the methods left after the restrictions, and by length. So, unlike with
        // addresses, an asset whose list is empty is asked for each time.
        filter: ({ payload: { asset, force } }, state) =>
          force === true || withdrawalMethodsSelector(state, { assetName: asset }).length === 0,
        // The order of the spread matters: a list already held overrides the empty one. With EUR
        // held, a failure for EUR changes nothing, while a failure for USD adds an empty USD list
        // beside it.
        onCatchError: (error, { payload: { asset } }, state) => [
          tellError(error),
          actions.setWithdrawalMethods({ [asset]: [], ...state.withdrawal.methods }),
        ],
      },
    ),
    createLoadingStateEpic(
      actions.loadAllWithdrawalMethods,
      (_action, state) => client.getWithdrawalMethods({ query: askForOrchestration(state) }),
      ({ data: { result = [] } }) => [
        actions.setWithdrawalMethods(
          mapValues(
            groupBy(result, ({ asset }) => asset),
            sortByWeight,
          ),
        ),
        actions.setLoadedAllWithdrawalMethods(),
      ],
      {
        ...options,
        // The flag is set after a failure too, so without force this load isn't repeated until the
        // state is reset, as on signing out.
        filter: ({ payload }, state) => payload.force === true || !loadedAllWithdrawalMethodsSelector(state),
        // Each asset is asked for again on its own.
        onCatchError: error => [tellError(error), actions.setLoadedAllWithdrawalMethods()],
      },
    ),
  ]
}

export const createLoads = (
  client: LoadsClient,
  sentAddresses: SentAddresses,
  scheduler: SchedulerLike,
): readonly Effect[] => [
  createAddressLoad(client, sentAddresses, scheduler),
  ...createMethodLoads(client, scheduler),
  createLoadingStateEpic(
    actions.loadWithdrawalStatus,
    ({ payload: { asset } }) => client.getWithdrawalsLimits({ query: { asset, full_precision: true } }),
    ({ data }, { payload: { asset } }) => actions.setWithdrawalLimits(asset, data.result),
    {
      timeout: 10_000,
      cancelStream: filterSignOutAction,
      scheduler,
      allowConcurrentExecution: true,
      // Limits that were cleared, or that failed to load, are absent and so are asked for again.
      filter: ({ payload: { asset, ignoreCache } }, state) =>
        ignoreCache === true || !withdrawalLimitsForAssetSelector(state, { assetName: asset }),
      onBeforeAsyncAction: clearError,
      // Drops the limits held for the asset, so that old ones don't pass for current after a
      // forced load fails.
      onCatchError: (error, { payload: { asset } }) => [tellError(error), actions.setWithdrawalLimits(asset)],
    },
  ),
  // What is known stays when this fails.
  createLoadingStateEpic(
    actions.loadWithdrawalStatuses,
    ({ payload: { asset } }) => client.getWithdrawalStatus({ query: { asset } }),
    ({ data }) => actions.setWithdrawalStatuses(data.result ?? []),
    { timeout: 30_000, cancelStream: filterSignOutAction, scheduler },
  ),
  createLoadingStateEpic(
    actions.decodeBitcoinLightningWithdrawalRequest,
    ({ payload: { request } }) =>
      client.decodeWithdrawalRequest({
        path: { asset: 'XBT', method: BITCOIN_LIGHTNING_METHOD, encodedRequest: request },
      }),
    ({ data }) => actions.setDecodedBitcoinLightningWithdrawalRequest(data.result ?? null),
    {
      timeout: 10_000,
      cancelStream: filterSignOutAction,
      scheduler,
      // The former request goes before the new one is decoded. A failure then leaves null, not the
      // details of another invoice.
      onBeforeAsyncAction: () => [clearError(), actions.setDecodedBitcoinLightningWithdrawalRequest(null)],
      onCatchError: tellError,
    },
  ),
]
