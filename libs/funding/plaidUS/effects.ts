import { asyncScheduler, map, type SchedulerLike } from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { createMoneyEpic } from '@veltra/api/createMoneyEpic'
import { API_FUNDING_OUTCOME_UNKNOWN, getApiErrorCode } from '@veltra/api/errorCodes'
import * as operations from '@veltra/api/operations/deposits'
import { authenticatedSelector, csrfAuthSelector, filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadAssetDepositMethods, loadDepositStatuses } from '../deposits/actions'
import { traceDeposit } from '../traces'
import * as actions from './actions'

type PlaidClient = Pick<
  typeof operations,
  'createPlaidDepositRequest' | 'getPlaidInstitutionLogos' | 'listDepositStatus'
>

const DOLLAR = 'USD'
const DEPOSIT_TIMEOUT = 30_000

/** What shows the deposit, and how much may follow it. */
const readAnew = [loadDepositStatuses(), loadAssetDepositMethods(DOLLAR, true), BalancesActions.fetchDirect()]

/** A bank brings its balances along. */
const handlenNewPlaidAccountBalances$: Effect = action$ =>
  action$.pipe(
    ofType(actions.addPlaidBank),
    map(({ payload }) => actions.setPlaidAccountBalances(payload.balances)),
  )

/** Its logo has to be asked for. */
const loadNewBankLogo$: Effect = action$ =>
  action$.pipe(
    ofType(actions.addPlaidBank),
    map(({ payload: { bank } }) => actions.loadPlaidInstitutionLogos([bank.institution_id])),
  )

export const createPlaidUSEffects = (
  client: PlaidClient,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  const loadPlaidInstitutionLogos$ = createLoadingStateEpic(
    actions.loadPlaidInstitutionLogos,
    ({ payload: { institutionIds } }) =>
      client.getPlaidInstitutionLogos({ query: { asset: DOLLAR, institution_ids: institutionIds } }),
    ({ data }, { payload: { institutionIds } }) =>
      data.result?.logos ? [actions.setPlaidLogosByInstitutionId(data.result.logos, institutionIds)] : [],
    {
      filter: (_action, state) => !!csrfAuthSelector(state) && authenticatedSelector(state),
      // Each bank asks for its own.
      allowConcurrentExecution: true,
      retries: 2,
      cancelStream: filterSignOutAction,
      scheduler,
    },
  )
  const executePlaidUSDeposit$ = createMoneyEpic(
    actions.executePlaidUSDeposit,
    ({ payload: { amount, bank, account, otp } }, _state, signal) =>
      client.createPlaidDepositRequest({
        payload: { account_id: account.account_id, amount, asset: DOLLAR, item_id: bank.item_id, otp },
        options: { signal, timeout: DEPOSIT_TIMEOUT },
      }),
    ({ data }) => actions.executePlaidUSDepositSuccess(data.result ?? {}),
    {
      scheduler,
      onRefused: error => actions.executePlaidUSDepositFailed(getApiErrorCode(error)),
      shownBy: () => readAnew,
      trace: {
        ...traceDeposit(client),
        of: ({ payload: { amount } }) => ({ kind: 'deposit', asset: DOLLAR, amount }),
      },
      onUnknown: () => actions.executePlaidUSDepositFailed(API_FUNDING_OUTCOME_UNKNOWN),
    },
  )
  return [
    loadPlaidInstitutionLogos$,
    handlenNewPlaidAccountBalances$,
    loadNewBankLogo$,
    executePlaidUSDeposit$,
  ]
}

export const plaidUSEffects = createPlaidUSEffects(operations)
