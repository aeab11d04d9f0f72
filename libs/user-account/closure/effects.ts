import { failUnsent } from '@veltra/api/csrf'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type * as account from '@veltra/api/operations/account'
import type * as zendesk from '@veltra/api/operations/zendesk'
import { filterSignOutAction, isAuthenticatedSelector, logoutAll } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { SchedulerLike } from 'rxjs'
import { createClosureTicket, setClosureError } from '../actions'
import { accountSettingsLoadedSelector, accountSettingsSelector, userEmailSelector } from '../identity'
import { getAccountClosureRequestParams } from './getAccountClosureRequestParams'

export type ClosureClient = Pick<typeof account & typeof zendesk, 'readSettings' | 'openZendeskRequest'>

/** In place of the error's name: the request may have arrived, so that the account is perhaps being closed already. */
export const CLOSURE_UNCERTAIN = 'UnknownOutcome'

/** Asks support to close the account. The wish is never sent again unless it is sure not to have arrived. */
export const createClosureEffect = (client: ClosureClient, scheduler?: SchedulerLike): Effect =>
  createLoadingStateEpic(
    createClosureTicket,
    async ({ payload }, state, signal) => {
      // What the device has stored doesn't say whose account it is.
      const settings = accountSettingsLoadedSelector(state)
        ? accountSettingsSelector(state)
        : (await client.readSettings({ options: { signal } }).catch(failUnsent)).data.result
      const { customFields, ...request } = getAccountClosureRequestParams(
        settings?.account_id ?? '',
        payload.reasons,
      )
      await client.openZendeskRequest({
        payload: { ...request, custom_fields: customFields },
        options: { signal },
      })
    },
    () => logoutAll(),
    {
      filter: (_action, state) =>
        isAuthenticatedSelector(state) &&
        (!accountSettingsLoadedSelector(state) || !!userEmailSelector(state)),
      whileRunning: 'ignore',
      cancelStream: filterSignOutAction,
      timeout: 30_000,
      retries: 3,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
      retryUntil: error => !isRefusal(error),
      onCatchError: error => setClosureError(isRefusal(error) ? (error as Error).name : CLOSURE_UNCERTAIN),
      scheduler,
    },
  )
