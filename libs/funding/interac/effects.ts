import type { SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { API_FUNDING_OUTCOME_UNKNOWN, getApiErrorCode } from '@veltra/api/errorCodes'
import {
  activateDepositRequest,
  createInteracDepositRequest,
  listDepositStatus,
} from '@veltra/api/operations/deposits'
import { createInteracWithdrawalRequest, getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import { ActivationFailed, createActivation } from '../activateMethod'
import { loadAssetDepositMethods, loadDepositStatuses } from '../deposits/actions'
import { traceDeposit, traceWithdrawal } from '../traces'
import { loadWithdrawalMethods, loadWithdrawalStatuses } from '../withdrawals/actions'
import * as actions from './actions'

const operations = {
  activateDepositRequest,
  createInteracDepositRequest,
  createInteracWithdrawalRequest,
  getWithdrawalStatus,
  listDepositStatus,
}

const REQUEST_TIMEOUT = 10_000

const WAYS = {
  deposit: {
    create: actions.createInteracDeposit,
    succeed: actions.createInteracDepositSuccess,
    fail: actions.createInteracDepositFailed,
    reset: actions.resetInteracDeposit,
    operation: 'createInteracDepositRequest',
    loadMethods: loadAssetDepositMethods,
    loadStatuses: loadDepositStatuses,
    trace: traceDeposit,
  },
  withdrawal: {
    create: actions.createInteracWithdrawal,
    succeed: actions.createInteracWithdrawalSuccess,
    fail: actions.createInteracWithdrawalFailed,
    reset: actions.resetInteracWithdrawal,
    operation: 'createInteracWithdrawalRequest',
    loadMethods: loadWithdrawalMethods,
    loadStatuses: loadWithdrawalStatuses,
    trace: traceWithdrawal,
  },
} as const

/** Sends the request once, after the method has been activated where it has to be. */
const createRequestEffect = (
  {
    create,
    succeed,
    fail,
    reset,
    operation,
    loadMethods,
    loadStatuses,
    trace,
  }: (typeof WAYS)[keyof typeof WAYS],
  client: typeof operations,
  scheduler?: SchedulerLike,
): Effect => {
  const activate = createActivation(client)
  /** With the activation, what the exchange says of the method has changed. */
  const tellActivation = ({ asset, needsActivation }: actions.InteracRequest): readonly Action[] =>
    needsActivation ? [loadMethods(asset, true)] : []
  const tellFailure = (error: unknown, request: actions.InteracRequest): readonly Action[] =>
    error instanceof ActivationFailed
      ? [fail(getApiErrorCode(error.reason))]
      : [...tellActivation(request), fail(getApiErrorCode(error))]

  return createMoneyEpic(
    create,
    async ({ payload: { needsActivation, ...payload } }, _state, signal) => {
      if (needsActivation) await activate(payload)
      return client[operation]({ payload, options: { signal, timeout: REQUEST_TIMEOUT } })
    },
    ({ data }, { payload }) => [
      ...tellActivation(payload),
      // The money has moved, whatever else the answer says.
      succeed((data as { result?: actions.InteracAnswer }).result ?? {}),
    ],
    {
      scheduler,
      onBeforeAsyncAction: () => reset(),
      onRefused: (error, { payload }) => tellFailure(error, payload),
      shownBy: () => [loadStatuses(), BalancesActions.fetchDirect()],
      trace: trace(client),
      onUnknown: (_error, { payload }) => [...tellActivation(payload), fail(API_FUNDING_OUTCOME_UNKNOWN)],
    },
  )
}

export const createInteracEffects = (client: typeof operations, scheduler?: SchedulerLike) => {
  const createInteracDeposit$ = createRequestEffect(WAYS.deposit, client, scheduler)
  const createInteracWithdrawal$ = createRequestEffect(WAYS.withdrawal, client, scheduler)
  return [createInteracDeposit$, createInteracWithdrawal$]
}

export const interacEffects = createInteracEffects(operations)
