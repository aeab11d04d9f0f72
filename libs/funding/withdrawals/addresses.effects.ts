import { isEqual } from 'es-toolkit/predicate'
import { filter, map, mergeMap, takeUntil, takeWhile, timer, type SchedulerLike } from 'rxjs'
import { API_FUNDING_VERIFICATION_NEEDED, getApiErrorCode } from '@veltra/api/errorCodes'
import { getApiErrors } from '@veltra/api/errorCodes/getApiErrors'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import type * as operations from '@veltra/api/operations/withdrawals'
import { csrfAuthSelector, filterSignOutAction } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { lookAgain } from '../lookAgain'
import * as actions from './actions'
import {
  allWithdrawalAddressesSelector,
  allWOAddressesSelector,
  temporaryFeatureFlagsSelector,
} from './selectors'
import type { SentAddresses } from './sentAddresses'

type AddressClient = Pick<
  typeof operations,
  | 'createWithdrawalAddress'
  | 'deleteWithdrawalAddress'
  | 'listWithdrawalAddresses'
  | 'updateWithdrawalAddress'
>

const TIMEOUT = 10_000

/** A warning means that the address isn't as the user wants it. */
const config = { errors: { throwWarnings: true } }

const isOrchestrated = (state: RootState) =>
  temporaryFeatureFlagsSelector(state).enableWithdrawalOrchestration

interface Wanted {
  name: string
  info?: actions.AddressDetails
  asset?: string
  isOrchestrated: boolean
}

/** What the exchange knows of an address once it has been changed; nothing where it has just said yes. */
type Saved = WithdrawalAddress | undefined

const describeOutcome = (saved: Saved, onSaved: readonly Action[]): readonly Action[] =>
  saved?.needs_verification ? [actions.setWithdrawalAddressConfirmationNeeded(true)] : onSaved

/** A warning, too, says what has become of the address. */
const isAnswer = (error: unknown) => isRefusal(error) || getApiErrors(error)?.[0]?.severity === 'W'

const createSaving = (client: AddressClient, scheduler: SchedulerLike) => {
  const find = async ({ name, info, asset, isOrchestrated: isOfOrchestration }: Wanted) => {
    const query = { asset, ...(isOfOrchestration && { withdrawal_orchestration: true }) }
    const { data } = await client.listWithdrawalAddresses({ query, options: { timeout: TIMEOUT } })
    const saved = data.result?.find(({ id }) => id === name)
    const hasDetails = Object.entries(info ?? {}).every(([field, text]) => isEqual(saved?.info[field], text))
    return hasDetails ? saved : undefined
  }

  /** Nobody could tell yet what has become of it. */
  let undecided: Wanted | undefined

  /** Names are unique: when the answer gets lost, another try would be refused although all is well. */
  return async (wanted: Wanted, send: () => Promise<unknown>): Promise<Saved> => {
    const isRetry = isEqual(undecided, wanted)
    undecided = undefined
    try {
      await send()
      return undefined
    } catch (error) {
      if (isAnswer(error) && !isRetry) throw error
      const saved = await lookAgain(() => find(wanted), scheduler).catch((lost: unknown) => {
        undecided = wanted
        throw isAnswer(error) ? lost : error
      })
      if (!saved) throw error
      return saved
    }
  }
}

const tellRefusal = (error: unknown): readonly Action[] =>
  getApiErrorCode(error).value === API_FUNDING_VERIFICATION_NEEDED.value
    ? [actions.setWithdrawalAddressConfirmationNeeded(true)]
    : [actions.setWithdrawalError(getApiErrorCode(error), getApiErrors(error))]

const begin = () => [actions.setWithdrawalError(), actions.setWithdrawalAddressConfirmationNeeded()]

/** The address that the user has filled in; nothing while a part of it is missing. */
const getNewAddress = ({ withdrawal }: RootState, isOfOrchestration: boolean) => {
  const { newAddressName: name, newAddressInfo: info, asset, method } = withdrawal
  if (!name || !info) return undefined
  if (isOfOrchestration) return { name, info, withdrawal_orchestration: true }
  return asset && method?.name ? { name, info, asset, method: method.name } : undefined
}

const findAddress = (state: RootState, name?: string, asset?: string) => {
  const all = allWithdrawalAddressesSelector(state)
  const ofAsset = asset === undefined ? Object.values(all).flat() : (all[asset] ?? [])
  return [...ofAsset, ...allWOAddressesSelector(state)].find(({ id }) => id === name)
}

const PAUSE_IN_MS = 1500
const MOST_LOOKS = 6

/** Asks for the addresses again until the new one is there, as the user is about to withdraw to it. */
const createListing =
  (scheduler: SchedulerLike): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(actions.createWithdrawalAddressSucceeded),
      mergeMap(() => {
        const { asset = '', newAddressName: name } = state$.value.withdrawal
        const isListed = () => findAddress(state$.value, name, asset) !== undefined
        return timer(PAUSE_IN_MS, PAUSE_IN_MS, scheduler).pipe(
          takeWhile(look => look < MOST_LOOKS && !isListed()),
          filter(() => !loadingActionSelector(state$.value, actions.loadWithdrawalAddresses.type)),
          map(() => actions.loadWithdrawalAddresses(asset, true)),
          takeUntil(filterSignOutAction(action$)),
        )
      }),
    )

/** Saves, changes and forgets where withdrawals go. */
export const createAddressEffects = (
  client: AddressClient,
  sent: SentAddresses,
  scheduler: SchedulerLike,
): readonly Effect[] => {
  const save = createSaving(client, scheduler)
  const options = { cancelStream: filterSignOutAction, scheduler }

  const isForOrchestration = (
    { payload }: ReturnType<typeof actions.createWithdrawalAddress>,
    state: RootState,
  ) => isOrchestrated(state) && payload.options?.withdrawal_orchestration === true

  return [
    createListing(scheduler),
    createLoadingStateEpic(
      actions.deleteWithdrawalAddress,
      async ({ payload: { address } }) => {
        await client.deleteWithdrawalAddress({ path: { key: address.id }, options: { timeout: TIMEOUT } })
        sent.keep({ before: address })
      },
      (_answer, { payload: { address } }) => actions.loadWithdrawalAddresses(address.asset, true),
      {
        ...options,
        allowConcurrentExecution: true,
        onBeforeAsyncAction: () => actions.setWithdrawalError(),
        onCatchError: (error, { payload: { address } }) => [
          actions.setWithdrawalError(getApiErrorCode(error)),
          // It may be gone all the same, or has been for a while.
          actions.loadWithdrawalAddresses(address.asset, true),
        ],
      },
    ),
    createLoadingStateEpic(
      actions.createWithdrawalAddress,
      async (action, state): Promise<Saved> => {
        const isOfOrchestration = isForOrchestration(action, state)
        const payload = getNewAddress(state, isOfOrchestration)
        if (!payload) return undefined
        const { asset } = state.withdrawal
        // The exchange may keep it for orchestration all the same.
        return save({ ...payload, asset, isOrchestrated: isOrchestrated(state) }, () =>
          client.createWithdrawalAddress({ payload, config, options: { timeout: TIMEOUT } }),
        )
      },
      (saved, _action, { withdrawal: { asset } }) => [
        actions.loadWithdrawalAddresses(asset, true),
        ...describeOutcome(saved, [actions.createWithdrawalAddressSucceeded()]),
      ],
      {
        ...options,
        whileRunning: 'ignore',
        filter: (action, state) =>
          !!csrfAuthSelector(state) && !!getNewAddress(state, isForOrchestration(action, state)),
        onBeforeAsyncAction: begin,
        onCatchError: error => {
          const code = getApiErrorCode(error)
          const isConfirmationNeeded = code.value === API_FUNDING_VERIFICATION_NEEDED.value
          return [
            ...tellRefusal(error),
            ...(isConfirmationNeeded ? [] : [actions.createWithdrawalAddressFailed(code)]),
          ]
        },
      },
    ),
    createLoadingStateEpic(
      actions.updateWithdrawalAddress,
      async ({ payload: { addressId } }, state): Promise<Saved> => {
        const { newAddressName: name = '', newAddressInfo: info, asset } = state.withdrawal
        const payload = {
          new_name: name,
          info,
          ...(isOrchestrated(state) && { withdrawal_orchestration: true }),
        }
        const before = findAddress(state, addressId)
        const saved = await save({ name, info, asset, isOrchestrated: isOrchestrated(state) }, () =>
          client.updateWithdrawalAddress({
            path: { key: addressId },
            payload,
            config,
            options: { timeout: TIMEOUT },
          }),
        )
        const after = before && { ...before, id: name, info: { ...before.info, ...info } }
        if (!saved && after) sent.keep({ before, after })
        return saved
      },
      (saved, _action, { withdrawal: { asset } }) => [
        actions.loadWithdrawalAddresses(asset, true),
        ...describeOutcome(saved, []),
      ],
      {
        ...options,
        whileRunning: 'ignore',
        filter: (_action, state) => !!csrfAuthSelector(state) && !!state.withdrawal.newAddressName,
        onBeforeAsyncAction: begin,
        onCatchError: tellRefusal,
      },
    ),
  ]
}
