import {
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  skip,
  switchMap,
  takeUntil,
  tap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import type { getDepositMethods } from '@veltra/api/operations/deposits'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { createSentSettings } from '@veltra/api/sentSettings'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type ActionFrom, type Effect } from '@veltra/framework/effects'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { deletePayPalAccountSuccess } from '../payPal/actions'
import { deletePlaidBank } from '../plaidUS/actions'
import * as actions from './actions'
import { keepLinkedAccounts, linkedAccountsKeySelector } from './linkedAccounts'
import {
  getProviderActions,
  groupByAsset,
  isAnswerOfNone,
  keepUsable,
  mergeCreatedAddress,
  partitionDepositMethods,
} from './methodLists'
import { depositMethodsLoadedForAssetSelector, depositMethodsLoadedSelector } from './selectors'

interface MethodsClient {
  getDepositMethods: typeof getDepositMethods
}

const MORE_TRIES = 3
const LISTED_AFTER = 60_000

const clearError = () => actions.setDepositError()
const tellError = (error: unknown) => actions.setDepositError(getApiErrorCode(error))

type LoadAll = ActionFrom<typeof actions.loadAllDepositMethods>

/** A visit to one asset loads its methods alone, and a load that failed has brought none. */
const isFullLoadDue = ({ payload }: LoadAll, state: RootState) => {
  const { isDone, hasFailed } = getLoading(state, actions.loadAllDepositMethods)
  return payload.force === true || hasFailed || !isDone || !depositMethodsLoadedSelector(state)
}

const createLoads = (client: MethodsClient, scheduler: SchedulerLike): readonly Effect[] => {
  const options = { timeout: 30_000, cancelStream: filterSignOutAction, scheduler }
  const removedAccounts = createSentSettings<Readonly<Record<string, true>>>(() => scheduler.now())

  const noteRemovals$: Effect = action$ =>
    merge(
      action$.pipe(
        ofType(deletePayPalAccountSuccess),
        map(({ payload }) => payload.account_id),
      ),
      action$.pipe(
        ofType(deletePlaidBank),
        map(({ payload }) => payload.bank.item_id),
      ),
    ).pipe(
      tap(id => removedAccounts.keep({ [id]: true })),
      ignoreElements(),
    )

  const getAllMethods = async () => {
    try {
      return (await client.getDepositMethods()).data.result
    } catch (error) {
      if (isAnswerOfNone(error)) return []
      throw error
    }
  }

  const ask = async (answer: Promise<readonly DepositMethod[] | undefined>, state: RootState) => {
    const linkedBefore = linkedAccountsKeySelector(state)
    const correct = removedAccounts.beginRead()
    return { methods: await answer, linkedBefore, removed: correct({}) }
  }
  const read = ({ methods, ...before }: Awaited<ReturnType<typeof ask>>, state: RootState) => {
    const { standard, ...ofProviders } = partitionDepositMethods(methods)
    return { standard, toProviders: getProviderActions(keepLinkedAccounts(ofProviders, before, state)) }
  }

  return [
    noteRemovals$,
    createLoadingStateEpic(
      actions.loadAssetDepositMethods,
      ({ payload: { asset } }, state) =>
        ask(
          client.getDepositMethods({ query: { asset } }).then(({ data }) => data.result),
          state,
        ),
      (answer, { payload: { asset } }, state) => {
        const { standard, toProviders } = read(answer, state)
        return [actions.setDepositMethods({ [asset]: keepUsable(standard, asset) }), ...toProviders]
      },
      {
        ...options,
        filter: ({ payload: { asset, force } }, state) =>
          force === true || !depositMethodsLoadedForAssetSelector(state, { assetName: asset }),
        onBeforeAsyncAction: clearError,
        onCatchError: tellError,
      },
    ),
    createLoadingStateEpic(
      actions.loadAllDepositMethods,
      (_action, state) => ask(getAllMethods(), state),
      (answer, { payload: { createdAddress } }, state) => {
        const { standard, toProviders } = read(answer, state)
        const grouped = groupByAsset(standard)
        const merged = createdAddress ? mergeCreatedAddress(grouped, createdAddress.payload) : grouped
        return [
          actions.setDepositMethods(merged),
          ...toProviders,
          ...(merged === grouped ? [] : [actions.newAddressNotListed()]),
        ]
      },
      {
        ...options,
        retries: MORE_TRIES,
        filter: isFullLoadDue,
        onBeforeAsyncAction: clearError,
        onCatchError: tellError,
      },
    ),
  ]
}

/** Asks once more for what the exchange did not list yet when the address was made. */
const createRefreshOfNewAddress =
  (scheduler: SchedulerLike): Effect =>
  (action$, state$) => {
    const nextLoad$ = action$.pipe(
      ofType(actions.loadAllDepositMethods),
      filter(action => isFullLoadDue(action, state$.value)),
    )
    return action$.pipe(
      ofType(actions.newAddressNotListed),
      switchMap(() =>
        timer(LISTED_AFTER, scheduler).pipe(takeUntil(merge(nextLoad$, filterSignOutAction(action$)))),
      ),
      map(() => actions.loadAllDepositMethods(true)),
    )
  }

/** A dead spot at the start must not keep the ways to deposit from the user until the next sign-in. */
const reloadMethodsWhenOnline$: Effect = (_action$, state$) =>
  state$.pipe(
    map(appConnectionStatusSelector),
    distinctUntilChanged(),
    skip(1),
    filter(
      status =>
        status === 'CONNECTED' &&
        isAuthenticatedSelector(state$.value) &&
        getLoading(state$.value, actions.loadAllDepositMethods).hasFailed,
    ),
    map(() => actions.loadAllDepositMethods(true)),
  )

/** Which ways to deposit there are. */
export const createMethodEffects = (client: MethodsClient, scheduler: SchedulerLike): readonly Effect[] => [
  ...createLoads(client, scheduler),
  createRefreshOfNewAddress(scheduler),
  reloadMethodsWhenOnline$,
]
