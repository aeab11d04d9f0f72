/*
 * Records each acceptance of a regulatory item in the account's preferences by reading the stored
 * map, laying the new entries over it and dispatching an update with the whole. Acceptances
 * collect in `acceptedNow`, which all requests of one effect share and a change of session
 * empties.
 */
import { ignoreElements, merge, tap, type SchedulerLike } from 'rxjs'
import type { getAccountPreferencesTyped } from '@veltra/api/operations/preferences'
import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { getUtcDate } from '@veltra/app-shared/utils/time'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import { preferenceNotSaved, updateAccountPreferences } from '../actions'
import type { Acknowledgements } from '../selectors'

const KEY = 'global.terms_acknowledgement'

interface PreferencesReader {
  getAccountPreferencesTyped: typeof getAccountPreferencesTyped
}

/** Adds what the user accepts to all that they have ever accepted, which only the exchange knows for sure. */
export const createAcknowledgementEffect = (client: PreferencesReader, scheduler?: SchedulerLike): Effect => {
  // Another acceptance may come while one is still on its way.
  let acceptedNow: Acknowledgements = {}
  // Emits nothing itself; it runs only to keep one session's acceptances out of the next one's
  // write.
  const forget$ = sessionChange$.pipe(
    tap(() => (acceptedNow = {})),
    ignoreElements(),
  )

  const save$ = createLoadingStateEpic(
    saveRegulatoryItemAcknowledgement,
    ({ payload }) => {
      // Noted before the read starts, so overlapping requests lose nothing: if A and then B are
      // accepted before the first answer arrives, both updates carry A and B.
      acceptedNow = { ...acceptedNow, [payload.regulatoryItemKey]: { dt: getUtcDate() } }
      return client.getAccountPreferencesTyped([KEY])
    },
    preferences =>
      updateAccountPreferences({ [KEY]: { ...preferences[KEY], ...acceptedNow } }, [preferenceNotSaved()]),
    {
      filter: (_action, state) => isAuthenticatedSelector(state),
      cancelStream: filterSignOutAction,
      timeout: 10_000,
      retries: Infinity,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
      scheduler,
    },
  )
  // `forget$` does its work only while subscribed, hence the merge.
  return (action$, state$) => merge(forget$, save$(action$, state$))
}
