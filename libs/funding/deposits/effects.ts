import { asyncScheduler, type SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import * as operations from '@veltra/api/operations/deposits'
import { csrfAuthSelector, filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { BITCOIN_LIGHTNING_METHOD } from '../methodNames'
import * as actions from './actions'
import { createMethodEffects } from './methods.effects'
import { depositLimitsForAssetSelector } from './selectors'

/** The requests that the effects send. */
type DepositClient = Pick<
  typeof operations,
  | 'activateDepositRequest'
  | 'createDepositAddress'
  | 'encodeDepositRequest'
  | 'getDepositMethods'
  | 'getDepositsLimits'
  | 'listDepositStatus'
>

const LATEST_STATUSES = 20

const clearError = () => actions.setDepositError()
const tellError = (error: unknown) => actions.setDepositError(getApiErrorCode(error))

const createAddressEffects = (client: DepositClient, scheduler: SchedulerLike): readonly Effect[] => {
  const options = { cancelStream: filterSignOutAction, scheduler }
  return [
    createLoadingStateEpic(
      actions.activateDepositMethod,
      ({ payload: { asset, method } }, state) =>
        client.activateDepositRequest({ payload: { asset, method, csrf_token: csrfAuthSelector(state) } }),
      (_answer, { payload }) => actions.loadAssetDepositMethods(payload.asset, true),
      { ...options, timeout: 30_000, onBeforeAsyncAction: clearError, onCatchError: tellError },
    ),
    createLoadingStateEpic(
      actions.createDepositAddress,
      ({ payload: { asset, method, otp } }, state) =>
        client.createDepositAddress({
          payload: { asset, method, otp, csrf_token: csrfAuthSelector(state) },
        }),
      ({ data: { result } }, { payload: { asset, method } }, state) => {
        const created = actions.depositAddressCreated(asset, method, result)
        const isCoin = assetSelector(state, { assetName: asset })?.virtual === true
        return isCoin ? [created, actions.loadAllDepositMethods(true, created)] : [created]
      },
      {
        ...options,
        timeout: 10_000,
        onBeforeAsyncAction: () => actions.setDepositAddressCreationError(),
        onCatchError: (error, { payload }) => [
          actions.setDepositAddressCreationError(getApiErrorCode(error)),
          // It may be there all the same, and then it uses up the allowance.
          ...(isRefusal(error) ? [] : [actions.loadAssetDepositMethods(payload.asset, true)]),
        ],
      },
    ),
    createLoadingStateEpic(
      actions.createBitcoinLightningDepositRequest,
      ({ payload: { amount } }, state) =>
        client.encodeDepositRequest({
          payload: {
            amount,
            asset: 'XBT',
            method: BITCOIN_LIGHTNING_METHOD,
            csrf_token: csrfAuthSelector(state),
          },
        }),
      ({ data }) => actions.setBitcoinLightingDepositRequestAddress(data.result?.deposit_request ?? null),
      {
        ...options,
        timeout: 30_000,
        onBeforeAsyncAction: () => [clearError(), actions.setBitcoinLightingDepositRequestAddress(null)],
        onCatchError: tellError,
      },
    ),
  ]
}

/** What is known stays when one of these fails. */
const createQuietLoads = (client: DepositClient, scheduler: SchedulerLike): readonly Effect[] => {
  const options = { timeout: 30_000, cancelStream: filterSignOutAction, scheduler }
  return [
    createLoadingStateEpic(
      actions.loadDepositStatuses,
      ({ payload: { asset } }) => client.listDepositStatus({ query: { asset, limit: LATEST_STATUSES } }),
      // An address that was asked for is told of as a deposit of nothing.
      ({ data }) =>
        actions.setDepositStatuses((data.result ?? []).filter(({ amount }) => Number(amount) > 0)),
      options,
    ),
    createLoadingStateEpic(
      actions.loadDepositLimits,
      ({ payload: { asset } }) => client.getDepositsLimits({ query: { asset } }),
      ({ data }, { payload: { asset } }) => actions.setDepositLimits(asset, data.result ?? {}),
      {
        ...options,
        allowConcurrentExecution: true,
        filter: ({ payload: { asset, force } }, state) =>
          force === true || !depositLimitsForAssetSelector(state, { assetName: asset }),
      },
    ),
  ]
}

export const createDepositEffects = (
  client: DepositClient,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => [
  ...createMethodEffects(client, scheduler),
  ...createAddressEffects(client, scheduler),
  ...createQuietLoads(client, scheduler),
]

export const depositEffects = createDepositEffects(operations)
