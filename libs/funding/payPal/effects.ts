import { catchError, concatMap, defer, firstValueFrom, of, timeout, type SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { API_FUNDING_OUTCOME_UNKNOWN, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import * as operations from '@veltra/api/operations/deposits'
import { recordError } from '@veltra/app-shared/recordError'
import { trackingService } from '@veltra/app-shared/tracking'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { DirectFundingAccount } from '@veltra/api/operations/linkedAccountRecords'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { runInSession, sessionChange$ } from '@veltra/framework/session'
import { payPal as PayPalService } from '@veltra/platform/payPal'
import { loadAssetDepositMethods, loadDepositStatuses, setPayPalDepositMethod } from '../deposits/actions'
import { partitionDepositMethods } from '../deposits/methodLists'
import { lookAgain } from '../lookAgain'
import { traceDeposit } from '../traces'
import * as actions from './actions'
import { PayPalServiceError } from './PayPalServiceError'
import { readPayPalMethod } from './reducer'
import { payPalClientSelector } from './selectors'

type Client = Pick<
  typeof operations,
  | 'directFundingConfirmAccount'
  | 'directFundingCreateDepositRequest'
  | 'directFundingDeleteAccount'
  | 'directFundingInitializeAccount'
  | 'getDepositMethods'
  | 'listDepositStatus'
>

interface Environment {
  client: Client
  service: typeof PayPalService
  scheduler?: SchedulerLike
}

const TIMEOUT = 30_000
const DEVICE_DATA_TIMEOUT = 10_000

const tellLackOfDeviceData = (error: unknown) => {
  trackingService
    .trackEvent('PayPal Device Data Collection Failed', { error: String(error) }, { skipBranch: true })
    .catch(recordError)
}

/** Without it a deposit is only less sure to be taken. */
const createDeviceDataReader =
  ({ service, scheduler }: Environment) =>
  async ({ client_token, risk_correlation_id }: actions.PayPalClient['payload'] = {}) => {
    if (!client_token) {
      tellLackOfDeviceData('Missing client_token')
      return ''
    }
    try {
      const client = {
        clientToken: client_token,
        ...(risk_correlation_id && { riskCorrelationId: risk_correlation_id }),
      }
      return await firstValueFrom(
        defer(() => service.collectPayPalDeviceData(client)).pipe(
          timeout({ first: DEVICE_DATA_TIMEOUT, scheduler }),
        ),
      )
    } catch (error) {
      tellLackOfDeviceData(error)
      return ''
    }
  }

interface Doubt {
  asset: string
  error: unknown
  /** Whether the accounts that are linked now show that it was done. */
  isDone: (accounts: readonly DirectFundingAccount[]) => boolean
  failure: Action
}

/** For what the exchange may have done although no answer came: it has failed only if the accounts say so, too. */
const createSettler =
  ({ client, scheduler }: Environment) =>
  ({ asset, error, isDone, failure }: Doubt) => {
    let method: DepositMethod | undefined
    const look = async () => {
      const { data } = await client.getDepositMethods({ query: { asset }, options: { timeout: TIMEOUT } })
      method = partitionDepositMethods(data.result).payPal[0]
      const { accounts } = readPayPalMethod(method)
      return (accounts && isDone(accounts)) || undefined
    }
    return defer(() => (isRefusal(error) ? look() : lookAgain(look, scheduler))).pipe(
      concatMap(wasDone => [setPayPalDepositMethod(method), ...(wasDone ? [] : [failure])]),
      catchError(() => of(failure)),
    )
  }

const createAccountEffects = (environment: Environment): readonly Effect[] => {
  const { client, service, scheduler } = environment
  const readDeviceData = createDeviceDataReader(environment)
  const settle = createSettler(environment)
  const options = { cancelStream: () => sessionChange$, scheduler }

  return [
    createLoadingStateEpic(
      actions.initializePayPalAccount,
      ({ payload }) => client.directFundingInitializeAccount({ payload }),
      ({ data }, { payload }) => actions.initializePayPalAccountSuccess(data.result, payload.asset),
      {
        ...options,
        timeout: TIMEOUT,
        onCatchError: error => actions.initializePayPalAccountFailed(getApiErrorCode(error)),
      },
    ),
    // Each has a client of its own, so that none is taken for another's. Whoever signs in meanwhile gets no account of it.
    createLoadingStateEpic(
      actions.linkPayPalAccount,
      ({ payload }, _state, link) =>
        runInSession(async checkSession => {
          const { data } = await client.directFundingInitializeAccount({
            payload,
            options: { timeout: TIMEOUT },
          })
          const paypal = data.result.payload
          const device_data = await readDeviceData(paypal)
          checkSession()
          if (link.aborted) throw new Error('Another link has begun')
          const nonce_token = await service
            .tokenizePayPalAccount({ clientToken: paypal.client_token })
            .catch((error: unknown) => {
              throw new PayPalServiceError(error)
            })
          return { device_data, nonce_token }
        }),
      (data, { payload }) => actions.confirmPayPalAccount({ ...payload, payload: { data } }),
      {
        ...options,
        onCatchError: error =>
          actions.linkPayPalAccountFailed(
            error instanceof PayPalServiceError ? error : getApiErrorCode(error),
          ),
      },
    ),
    createLoadingStateEpic(
      actions.confirmPayPalAccount,
      ({ payload }) => client.directFundingConfirmAccount({ payload }),
      ({ data }) => actions.confirmPayPalAccountSuccess(data.result),
      {
        ...options,
        timeout: TIMEOUT,
        whileRunning: 'queue',
        onCatchError: (error, { payload: { asset } }, { payPal }) => {
          const failure = actions.linkPayPalAccountFailed(getApiErrorCode(error))
          if (isRefusal(error)) return failure
          const known = payPal.accounts?.length ?? 0
          return settle({ asset, error, failure, isDone: ({ length }) => length > known })
        },
      },
    ),
    createLoadingStateEpic(
      actions.deletePayPalAccount,
      ({ payload: { body, account_id } }) =>
        client.directFundingDeleteAccount({ path: { accountId: account_id }, payload: body }),
      (_answer, { payload }) => actions.deletePayPalAccountSuccess(payload),
      {
        ...options,
        timeout: TIMEOUT,
        whileRunning: 'queue',
        // Another tab may have removed it before.
        onCatchError: (error, { payload: { body, account_id } }) =>
          settle({
            asset: body.asset,
            error,
            failure: actions.deletePayPalAccountFailed(getApiErrorCode(error)),
            isDone: accounts => accounts.every(account => account.account_id !== account_id),
          }),
      },
    ),
  ]
}

/** What shows a deposit, and how much may follow it. */
const readAnew = ({ payload }: Pick<ReturnType<typeof actions.confirmPayPalDeposit>, 'payload'>) => [
  loadDepositStatuses(),
  loadAssetDepositMethods(payload.asset, true),
  BalancesActions.fetchDirect(),
]

const createDepositEffect = (environment: Environment): Effect => {
  const { client, scheduler } = environment
  const readDeviceData = createDeviceDataReader(environment)
  return createMoneyEpic(
    actions.confirmPayPalDeposit,
    ({ payload: deposit }, state, signal) =>
      runInSession(async checkSession => {
        const paypal = payPalClientSelector(state, { assetId: deposit.asset })
        const payload = { ...deposit, payload: { device_data: await readDeviceData(paypal) } }
        checkSession()
        return client.directFundingCreateDepositRequest({ payload, options: { signal } })
      }),
    () => actions.createPayPalDepositSuccess(),
    {
      scheduler,
      onRefused: error => actions.createPayPalDepositFailed(getApiErrorCode(error)),
      shownBy: readAnew,
      trace: traceDeposit(client),
      onUnknown: () => actions.createPayPalDepositFailed(API_FUNDING_OUTCOME_UNKNOWN),
    },
  )
}

export const createPayPalEffects = (environment: Environment): readonly Effect[] => [
  ...createAccountEffects(environment),
  createDepositEffect(environment),
]

export const payPalEffects = createPayPalEffects({ client: operations, service: PayPalService })
