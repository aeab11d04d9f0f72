import {
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  mergeMap,
  skip,
  switchMap,
  take,
  tap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { earnAllocationSuccess } from '@veltra/api/apiSlice/actions/investments'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import type { MoneyKind, SentMoney } from '@veltra/api/moneyNotes'
import * as earnings from '@veltra/api/operations/earnings'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import { queryClient } from '@veltra/api/queryClient'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { whenSettled } from '@veltra/api/whenSettled'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import * as actions from './actions'
import { mayHaveStakesSelector } from './availability'
import { createStatusPoll } from './createStatusPoll'
import { readAllocations, readStrategies } from './records'
import {
  earnAllocationsHaveLoadedSelector,
  earnErrorForActionType,
  earnStrategyByIdSelector,
} from './strategies'
import { listStaked, listUnstaked } from './traces'

const operations = { ...earnings, getLedgersInfo }

/** The requests that the effects send. */
export type EarnClient = Pick<
  typeof operations,
  | 'getLedgersInfo'
  | 'listStrategies'
  | 'listAllocations'
  | 'allocateStrategy'
  | 'deallocateStrategy'
  | 'getAllocateStrategyStatus'
  | 'getDeallocateStrategyStatus'
>

/** The error of a request that was lost on its way, and may have been carried out all the same. */
export const EARN_OUTCOME_UNKNOWN = 'EARN_OUTCOME_UNKNOWN'

const clearError = ({ type }: Pick<Action, 'type'>) => actions.earnSetError(type, null)
const tellOfError = (error: unknown, { type }: Action) => actions.earnSetError(type, parseApiError(error))
/** A retry that brings the list leaves nothing to complain about. */
const clearOldError = (action: Action, state: RootState) =>
  earnErrorForActionType(state, action.type) ? [clearError(action)] : []

const createLists = (client: EarnClient, scheduler?: SchedulerLike): readonly Effect[] => {
  const untilItArrives = {
    retries: Infinity,
    retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 }),
    cancelStream: filterSignOutAction,
    onBeforeAsyncAction: clearError,
    onEachError: tellOfError,
    scheduler,
  }
  return [
    createLoadingStateEpic(
      actions.earnListStrategies,
      () => client.listStrategies(),
      ({ data }, action, state) => [
        actions.earnSetListStrategies(readStrategies(data.result?.items)),
        ...clearOldError(action, state),
      ],
      untilItArrives,
    ),
    createLoadingStateEpic(
      actions.earnListAllocations,
      (_action, state) => client.listAllocations({ query: { converted_asset: quoteSelector(state) } }),
      ({ data }, action, state) => [
        actions.earnSetAllocations(readAllocations(data.result)),
        ...clearOldError(action, state),
      ],
      untilItArrives,
    ),
  ]
}

type MovePayload = ReturnType<typeof actions.earnAllocateStrategy>['payload']

const readMove =
  (kind: MoneyKind) =>
  ({ payload: { strategyId, data } }: { payload: MovePayload }, state: RootState): SentMoney => ({
    kind,
    amount: data.amount,
    asset: earnStrategyByIdSelector(state, { strategyId })?.asset ?? '',
  })

const createMoves = (client: EarnClient, scheduler?: SchedulerLike): readonly Effect[] => {
  const outcomes = {
    scheduler,
    shownBy: () => [actions.earnListAllocations(), BalancesActions.fetchDirect()],
    onRefused: tellOfError,
    onUnknown: (_error: unknown, { type }: Action) => actions.earnSetError(type, EARN_OUTCOME_UNKNOWN),
  }
  return [
    createMoneyEpic(
      actions.earnAllocateStrategy,
      ({ payload: { strategyId, data } }, _state, signal) =>
        client.allocateStrategy({ path: { strategyId }, payload: data, options: { signal } }),
      ({ data: { result } }, { payload }, state) => [
        // What an earlier poll has found out since then was not about this request.
        actions.earnSetAllocateStrategyStatusPending(),
        actions.earnSetAllocateStrategyResult(result),
        ...(result ? [earnAllocationSuccess(earnStrategyByIdSelector(state, payload)?.asset ?? '')] : []),
      ],
      {
        ...outcomes,
        onBeforeAsyncAction: action => [
          clearError(action),
          clearError(actions.earnPollAllocateStrategyStatus),
          actions.earnSetAllocateStrategyResult(),
        ],
        trace: { of: readMove('stake'), list: listStaked(client) },
      },
    ),
    createMoneyEpic(
      actions.earnDeallocateStrategy,
      ({ payload: { strategyId, data } }, _state, signal) =>
        client.deallocateStrategy({ path: { strategyId }, payload: data, options: { signal } }),
      ({ data: { result } }) => [
        actions.earnSetDeallocateStrategyStatusPending(),
        actions.earnSetDeallocateStrategyResult(result),
      ],
      {
        ...outcomes,
        onBeforeAsyncAction: action => [
          clearError(action),
          clearError(actions.earnPollDeallocateStrategyStatus),
          actions.earnSetDeallocateStrategyResult(),
        ],
        trace: { of: readMove('unstake'), list: listUnstaked(client) },
      },
    ),
  ]
}

/** The list shows some time later what the exchange has carried out. */
const createSettledLoad =
  (scheduler?: SchedulerLike): Effect =>
  action$ =>
    action$.pipe(
      ofType<
        | typeof actions.earnSetAllocateStrategyStatusPending
        | typeof actions.earnSetDeallocateStrategyStatusPending
      >(actions.earnSetAllocateStrategyStatusPending, actions.earnSetDeallocateStrategyStatusPending),
      filter(({ payload }) => payload.pending === false),
      whenSettled(scheduler),
      map(() => actions.earnListAllocations()),
    )

/** Where nothing can be staked, the value of the portfolio must not wait for a list that nobody loads. */
const storeNoAllocations$: Effect = (_action$, state$) =>
  state$.pipe(
    map(
      state =>
        isAuthenticatedSelector(state) &&
        !mayHaveStakesSelector(state) &&
        !earnAllocationsHaveLoadedSelector(state),
    ),
    distinctUntilChanged(),
    filter(Boolean),
    map(() => actions.earnSetAllocations({ items: [], converted_asset: quoteSelector(state$.value) })),
  )

/** Another tab or device may have changed it, too. */
const followCurrency$: Effect = (_action$, state$) =>
  state$.pipe(
    map(quoteSelector),
    distinctUntilChanged(),
    skip(1),
    filter(() => isAuthenticatedSelector(state$.value)),
    map(() => actions.earnListAllocations()),
  )

/** What earns by itself is read anew together with what is staked, where a screen shows it. */
const followAllocations$: Effect = action$ =>
  action$.pipe(
    ofType(actions.earnListAllocations),
    mergeMap(() => [earnings.getAutoAllocateStatusCacheKeys(), earnings.listAllocations.cacheScope]),
    tap(queryKey => void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false })),
    ignoreElements(),
  )

/** What earns by itself grows and shrinks with the balance. The list shows it at once, or only some time later. */
const followBalances =
  (scheduler?: SchedulerLike): Effect =>
  action$ =>
    action$.pipe(
      ofType(BalancesActions.updateBalances),
      switchMap(() => timer(0, SETTLED_AFTER_MS, scheduler).pipe(take(2))),
      tap(() => void queryClient.invalidateQueries({ queryKey: earnings.listAllocations.cacheScope })),
      ignoreElements(),
    )

export const createEarnEffects = (client: EarnClient, scheduler?: SchedulerLike): readonly Effect[] => {
  const earnPollAllocateStrategyStatus$ = createStatusPoll(
    actions.earnPollAllocateStrategyStatus,
    actions.earnAllocateStrategy,
    client.getAllocateStrategyStatus,
    actions.earnSetAllocateStrategyStatusPending,
    scheduler,
  )
  const earnPollDeallocateStrategyStatus$ = createStatusPoll(
    actions.earnPollDeallocateStrategyStatus,
    actions.earnDeallocateStrategy,
    client.getDeallocateStrategyStatus,
    actions.earnSetDeallocateStrategyStatusPending,
    scheduler,
  )
  return [
    ...createLists(client, scheduler),
    ...createMoves(client, scheduler),
    earnPollAllocateStrategyStatus$,
    earnPollDeallocateStrategyStatus$,
    createSettledLoad(scheduler),
    storeNoAllocations$,
    followCurrency$,
    followAllocations$,
    followBalances(scheduler),
  ]
}

export const earnEffects = createEarnEffects(operations)
