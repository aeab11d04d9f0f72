/*
 * Loads the banks and the link token through the API and answers with actions that the reducer
 * stores. The banks come as a chain: each page's answer dispatches the load of the next, until the
 * last one stamps the list as complete. Both loads forget their earlier error before they start,
 * record a new one by action type, and end when they are cancelled or the session changes. Client
 * and scheduler are parameters, so tests can supply their own answers and time.
 */
import { asyncScheduler, map, merge, type Observable, type SchedulerLike } from 'rxjs'
import { API_GENERAL_NO_SESSION, getApiErrorCode } from '@veltra/api/errorCodes'
import * as operations from '@veltra/api/operations/deposits'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type ActionSource, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import * as actions from './actions'
import { arePlaidInstitutionsFresh, plaidEUDepositAddressSelector } from './selectors'

type PlaidClient = Pick<typeof operations, 'createPlaidDepositRequest' | 'getPlaidInstitutionLogos'>

const PAGE_TIMEOUT = 10_000
const PAUSE = 2000
const TOKEN_TIMEOUT = 30_000

/**
 * Without a second argument setError stores undefined for this type, which readers take as no
 * error.
 */
const forget = ({ type }: Action) => actions.setError(type)
const remember = (error: unknown, { type }: Action) => actions.setError(type, getApiErrorCode(error))

const until = (source: ActionSource) => (action$: Observable<Action>) =>
  merge(action$.pipe(ofType(source)), sessionChange$)

export const createPlaidEffects = (
  client: PlaidClient,
  scheduler: SchedulerLike = asyncScheduler,
): readonly Effect[] => {
  const loadPlaidInstitutions$ = createLoadingStateEpic(
    actions.loadPlaidInstitutions,
    ({ payload: { pageNumber: page } }, state, signal) =>
      client.getPlaidInstitutionLogos({
        query: { asset: 'EUR', page, method: plaidEUDepositAddressSelector(state)?.name ?? 'Plaid' },
        options: { signal },
      }),
    ({ data }, { payload: { pageNumber } }) => {
      // Without their number there is nothing to tell that more follow.
      const { institutions = [], total_pages = 0 } = data.result ?? {}
      // With total_pages 3, pages 1 and 2 ask for the next one and page 3 sets the timestamp.
      // Without a total, 1 >= 0 holds and the chain ends at page 1.
      const isLastPage = pageNumber >= total_pages
      return [
        actions.setPlaidInstitutions(institutions, pageNumber, isLastPage),
        isLastPage
          ? actions.setPlaidInstitutionsLastFetchTimestamp(scheduler.now())
          : actions.loadPlaidInstitutions(pageNumber + 1),
      ]
    },
    {
      // Every page of the chain passes through here. The timestamp is written only after the last
      // page, so a stale list stays stale while pages 2 and 3 are asked for.
      filter: (_action, state) => !arePlaidInstitutionsFresh(state, scheduler.now()),
      allowConcurrentExecution: true,
      cancelStream: until(actions.cancelLoadPlaidInstitutions),
      timeout: PAGE_TIMEOUT,
      retries: 5,
      retryDelay: PAUSE,
      // Asking again can't bring a session back, so this error is reported at once instead of
      // after five more tries.
      retryUntil: error => getApiErrorCode(error).value === API_GENERAL_NO_SESSION.value,
      onBeforeAsyncAction: forget,
      onCatchError: remember,
      scheduler,
    },
  )

  // It moves no money: that does the user, at the bank. So whoever got no answer may ask again.
  const loadPlaidLinkToken$ = createLoadingStateEpic(
    actions.loadPlaidLinkToken,
    ({ payload }, _state, signal) => client.createPlaidDepositRequest({ payload, options: { signal } }),
    ({ data }) => {
      const token = data.result?.deposit?.link_token
      // Throwing keeps an undefined token out of the state, where the screen would go on waiting
      // for it.
      if (!token) throw new Error('Missing link_token in API response')
      return actions.setPlaidLinkToken(token)
    },
    {
      whileRunning: 'ignore',
      cancelStream: until(actions.resetPlaidLinkToken),
      timeout: TOKEN_TIMEOUT,
      onBeforeAsyncAction: forget,
      onCatchError: remember,
      scheduler,
    },
  )

  // Cancelling ends a running load, but an error from an earlier one would stay in the state. This
  // removes it, so the next screen starts without it.
  const cancelPlaidInstitutionsFetch$: Effect = action$ =>
    action$.pipe(
      ofType(actions.cancelLoadPlaidInstitutions),
      map(() => forget(actions.loadPlaidInstitutions)),
    )

  return [loadPlaidInstitutions$, loadPlaidLinkToken$, cancelPlaidInstitutionsFetch$]
}

export const plaidEffects = createPlaidEffects(operations)
