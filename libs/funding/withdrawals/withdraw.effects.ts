import {
  catchError,
  concat,
  EMPTY,
  firstValueFrom,
  ignoreElements,
  merge,
  of,
  takeUntil,
  tap,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { failUnsent } from '@veltra/api/csrf'
import {
  API_FUNDING_ADDRESS_REPLACED,
  API_FUNDING_OUTCOME_UNKNOWN,
  getApiErrorCode,
} from '@veltra/api/errorCodes'
import type { activateDepositRequest } from '@veltra/api/operations/deposits'
import type { NewWithdrawal, WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import type {
  createWithdrawal,
  getWithdrawalStatus,
  listWithdrawalAddresses,
} from '@veltra/api/operations/withdrawals'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { csrfAuthSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type ActionFrom, type Effect } from '@veltra/framework/effects'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { errorReporting } from '@veltra/platform/errorReporting'
import { ActivationFailed, createActivation } from '../activateMethod'
import { isSamePlace } from '../addresses/isSamePlace'
import { createCryptoAddressQRContent, getTag } from '../details/displayNames'
import { traceWithdrawal } from '../traces'
import * as actions from './actions'
import { config } from './configuration'
import { temporaryFeatureFlagsSelector, withdrawalLimitsForAssetSelector } from './selectors'

interface WithdrawClient {
  activateDepositRequest: typeof activateDepositRequest
  createWithdrawal: typeof createWithdrawal
  getWithdrawalStatus: typeof getWithdrawalStatus
  listWithdrawalAddresses: typeof listWithdrawalAddresses
}

type Withdraw = ActionFrom<typeof actions.createWithdrawal>

const ADDRESSES_TIMEOUT = 10_000
/** The list of addresses may not know yet what was saved so lately. */
const RECENT_CHANGE_IN_MS = 60_000
const PAUSE_IN_MS = 1000
const WITHDRAWAL_TIMEOUT = 15_000
/** The money is gone, so nobody waits for ever until the balances say so. */
const REFRESH_TIMEOUT = 10_000

/** The name of the address has been given to another one. */
class AddressReplaced extends Error {}

const isOrchestrated = (order: actions.WithdrawalOrder, state: RootState) =>
  temporaryFeatureFlagsSelector(state).enableWithdrawalOrchestration &&
  order.withdrawal_orchestration === true

const createBody = (order: actions.WithdrawalOrder, state: RootState): NewWithdrawal => {
  const { enableWithdrawalFeePinning } = temporaryFeatureFlagsSelector(state)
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
    ...(isOrchestrated(order, state) && { method: order.method, withdrawal_orchestration: true }),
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

/** As the exchange may list it: by itself, or with its tag. */
const writeAddress = (address: WithdrawalAddress): readonly string[] => {
  const text = String(address.info.address)
  return [text, createCryptoAddressQRContent(text, getTag(address))]
}

const tellFailure = (error: unknown, action: Withdraw): readonly Action[] => {
  if (error instanceof ActivationFailed) {
    const code = getApiErrorCode(error.reason)
    return [actions.setWithdrawalError(code), actions.withdrawalNotSent(code)]
  }
  const code = error instanceof AddressReplaced ? API_FUNDING_ADDRESS_REPLACED : getApiErrorCode(error)
  return [...tellAttempt(action), actions.setWithdrawalError(code), actions.createWithdrawalFailed(code)]
}

/** Sends money out, once. */
export const createWithdrawEffect =
  (client: WithdrawClient, scheduler: SchedulerLike): Effect =>
  (action$, state$) => {
    const activate = createActivation(client)
    let changedAt = -Infinity
    const noteChanges$ = action$.pipe(
      ofType<typeof actions.createWithdrawalAddress | typeof actions.updateWithdrawalAddress>(
        actions.createWithdrawalAddress,
        actions.updateWithdrawalAddress,
      ),
      tap(() => {
        changedAt = scheduler.now()
      }),
      ignoreElements(),
    )
    /** The exchange goes by the name alone, which may stand for another address since the review. */
    const checkDestination = async (
      order: actions.WithdrawalOrder,
      state: RootState,
      begunAt = scheduler.now(),
    ): Promise<void> => {
      const { asset, name, destination } = order
      if (!destination) return
      const query = { asset, ...(isOrchestrated(order, state) && { withdrawal_orchestration: true }) }
      const { data } = await client.listWithdrawalAddresses({
        query,
        options: { timeout: ADDRESSES_TIMEOUT },
      })
      const listed = data.result?.find(({ id }) => id === name)
      if (listed && isSamePlace(destination, listed)) return
      const isListLate =
        begunAt - changedAt < RECENT_CHANGE_IN_MS && scheduler.now() - begunAt <= SETTLED_AFTER_MS
      if (!isListLate) throw new AddressReplaced(name)
      await firstValueFrom(timer(PAUSE_IN_MS, scheduler))
      return checkDestination(order, state, begunAt)
    }
    const refresh = (asset: string) =>
      (config.afterWithdrawalCreated$?.(action$, state$, asset) ?? EMPTY).pipe(
        takeUntil(timer(REFRESH_TIMEOUT, scheduler)),
        catchError((fault: unknown) => {
          errorReporting.captureException(fault)
          return EMPTY
        }),
      )

    const withdraw$ = createMoneyEpic(
      actions.createWithdrawal,
      async ({ payload: order }, state, signal) => {
        if (order.needs_activation) await activate(order)
        await checkDestination(order, state).catch(failUnsent)
        const payload = createBody(order, state)
        return client.createWithdrawal({ payload, options: { signal, timeout: WITHDRAWAL_TIMEOUT } })
      },
      ({ data }, action, state) => {
        const { payload: order } = action
        return concat(
          of(...tellAttempt(action)),
          refresh(order.asset),
          of(actions.createWithdrawalSucceeded(data?.result?.reference_id), ...lowerLimit(order, state)),
        )
      },
      {
        scheduler,
        filter: (_action, state) => !!csrfAuthSelector(state),
        onBeforeAsyncAction: ({ payload: { asset, name, needs_activation } }) => [
          actions.setWithdrawalError(),
          actions.setLastWithdrawalAddressUsed(asset, name),
          ...(needs_activation ? [] : [actions.createWithdrawalAttempted()]),
        ],
        shownBy: () => [actions.loadWithdrawalStatuses(), BalancesActions.fetchDirect()],
        trace: {
          ...traceWithdrawal(client),
          of: ({ payload: { asset, amount, name, destination } }) => ({
            kind: 'withdrawal',
            asset,
            amount,
            // A bank account has no address, and the exchange may list any of its details.
            ...(destination?.info.address !== undefined && { to: [name, ...writeAddress(destination)] }),
          }),
        },
        onRefused: tellFailure,
        onUnknown: (_error, action) => [
          ...tellAttempt(action),
          actions.setWithdrawalError(API_FUNDING_OUTCOME_UNKNOWN),
          actions.createWithdrawalFailed(API_FUNDING_OUTCOME_UNKNOWN, true),
          actions.loadWithdrawalStatus(action.payload.asset, true),
        ],
      },
    )(action$, state$)
    return merge(noteChanges$, withdraw$)
  }
