import { catchError, concat, EMPTY, of, takeUntil, timer, type SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { API_FUNDING_OUTCOME_UNKNOWN, getApiErrorCode } from '@veltra/api/errorCodes'
import type { activateDepositRequest } from '@veltra/api/operations/deposits'
import type { NewWithdrawal } from '@veltra/api/operations/fundingRecords'
import type { createWithdrawal } from '@veltra/api/operations/withdrawals'
import { csrfAuthSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import type { ActionFrom, Effect } from '@veltra/framework/effects'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { errorReporting } from '@veltra/platform/errorReporting'
import { ACTIVATION_TIMEOUT, ActivationFailed, createActivation } from '../activateMethod'
import { within } from '../within'
import * as actions from './actions'
import { config } from './configuration'
import { temporaryFeatureFlagsSelector, withdrawalLimitsForAssetSelector } from './selectors'

interface WithdrawClient {
  activateDepositRequest: typeof activateDepositRequest
  createWithdrawal: typeof createWithdrawal
}

type Withdraw = ActionFrom<typeof actions.createWithdrawal>

const WITHDRAWAL_TIMEOUT = 15_000
/** The money is gone, so nobody waits for ever until the balances say so. */
const REFRESH_TIMEOUT = 10_000

const createBody = (order: actions.WithdrawalOrder, state: RootState): NewWithdrawal => {
  const { enableWithdrawalFeePinning, enableWithdrawalOrchestration } = temporaryFeatureFlagsSelector(state)
  const isOrchestrated = enableWithdrawalOrchestration && order.withdrawal_orchestration === true
  return {
    csrf_token: csrfAuthSelector(state),
    amount: order.amount,
    asset: order.asset,
    name: order.name,
    fee_included: order.fee_included,
    meta: order.meta,
    otp: order.otp,
    ...(enableWithdrawalFeePinning && { fee_token: order.fee_token }),
    // Otherwise the address names its method.
    ...(isOrchestrated && { method: order.method, withdrawal_orchestration: true }),
  }
}

/** What may be withdrawn yet, until the exchange has been asked again. */
const lowerLimit = ({ asset, amount }: actions.WithdrawalOrder, state: RootState): readonly Action[] => {
  const limits = withdrawalLimitsForAssetSelector(state, { assetName: asset })
  const maximum = limits?.limit?.maximum
  if (maximum === undefined) return []
  const rest = String(new NumberValue(maximum).subtract(amount))
  return [actions.updateWithdrawalLimits(asset, { limit: { ...limits?.limit, maximum: rest } })]
}

/** With the activation, what the exchange says of the method has changed. */
const tellAttempt = ({ payload: { asset, needs_activation } }: Withdraw): readonly Action[] =>
  needs_activation ? [actions.loadWithdrawalMethods(asset, true), actions.createWithdrawalAttempted()] : []

const tellFailure = (error: unknown, action: Withdraw): readonly Action[] => {
  if (error instanceof ActivationFailed) {
    const code = getApiErrorCode(error.reason)
    return [actions.setWithdrawalError(code), actions.withdrawalNotSent(code)]
  }
  const code = getApiErrorCode(error)
  return [...tellAttempt(action), actions.setWithdrawalError(code), actions.createWithdrawalFailed(code)]
}

/** Sends money out, once. */
export const createWithdrawEffect =
  (client: WithdrawClient, scheduler: SchedulerLike): Effect =>
  (action$, state$) => {
    const activate = createActivation(client, scheduler)
    const refresh = (asset: string) =>
      (config.afterWithdrawalCreated$?.(action$, state$, asset) ?? EMPTY).pipe(
        takeUntil(timer(REFRESH_TIMEOUT, scheduler)),
        catchError((fault: unknown) => {
          errorReporting.captureException(fault)
          return EMPTY
        }),
      )

    return createMoneyEpic(
      actions.createWithdrawal,
      async ({ payload: order }, state) => {
        if (order.needs_activation) await activate(order)
        const payload = createBody(order, state)
        return within(
          WITHDRAWAL_TIMEOUT,
          signal => client.createWithdrawal({ payload, options: { signal } }),
          scheduler,
        )
      },
      (_answer, action, state) => {
        const { payload: order } = action
        return concat(
          of(...tellAttempt(action)),
          refresh(order.asset),
          of(actions.createWithdrawalSucceeded(), ...lowerLimit(order, state)),
        )
      },
      {
        scheduler,
        timeout: ACTIVATION_TIMEOUT + WITHDRAWAL_TIMEOUT + 1000,
        filter: (_action, state) => !!csrfAuthSelector(state),
        onBeforeAsyncAction: ({ payload: { asset, name, needs_activation } }) => [
          actions.setWithdrawalError(),
          actions.setLastWithdrawalAddressUsed(asset, name),
          ...(needs_activation ? [] : [actions.createWithdrawalAttempted()]),
        ],
        onRefused: tellFailure,
        onUnknown: (error, action) =>
          error instanceof ActivationFailed
            ? tellFailure(error, action)
            : [
                ...tellAttempt(action),
                actions.setWithdrawalError(API_FUNDING_OUTCOME_UNKNOWN),
                actions.createWithdrawalFailed(API_FUNDING_OUTCOME_UNKNOWN, true),
                actions.loadWithdrawalStatuses(action.payload.asset),
                actions.loadWithdrawalStatus(action.payload.asset, true),
                BalancesActions.fetchDirect(),
              ],
      },
    )(action$, state$)
  }
