import {
  asyncScheduler,
  catchError,
  concatMap,
  from,
  map,
  of,
  switchMap,
  takeUntil,
  timeout,
  type SchedulerLike,
} from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import type { getAccountPreferencesTyped } from '@veltra/api/operations/preferences'
import { quoteSelector, setQuote } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, toActionStream, type Actions, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import {
  preferenceNotSaved,
  setAccountPreferences,
  updateAccountPreferences,
} from '@veltra/user-account/actions'
import { setDisplayCurrency } from '@veltra/user-account/preferences/setDisplayCurrency'
import { accountPreferencesSelector, isPreferenceBeingSavedSelector } from '@veltra/user-account/selectors'
import { fillPreference } from './fillPreference'

const KEY = 'global.display_currency'
const MAX_READ_TIME_IN_MS = 10_000

const takeFromAccount = (stored: string | undefined, state: RootState): Actions => {
  const current = quoteSelector(state)
  if (!stored) return fillPreference(KEY, current)
  // A currency that the app doesn't offer is kept all the same, and shows as US dollars.
  return stored === current || stored === state.appShared.quote ? undefined : setQuote(stored)
}

export const syncDisplayCurrencyFromRemote$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setAccountPreferences),
    concatMap(({ payload }) => {
      const isNews = KEY in payload && !isPreferenceBeingSavedSelector(state$.value, KEY)
      return toActionStream(isNews ? takeFromAccount(payload[KEY], state$.value) : undefined)
    }),
  )

interface Options {
  getPreferences: typeof getAccountPreferencesTyped
  scheduler?: SchedulerLike
}

/** Shows values in the currency that the user has chosen, once the account can be asked to remember it. */
export const createDisplayCurrencyToAccount =
  ({ getPreferences, scheduler = asyncScheduler }: Options): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(setDisplayCurrency),
      switchMap(({ payload: { quote } }) => {
        const state = state$.value
        if (!isAuthenticatedSelector(state)) return of(setQuote(quote))
        const current = quoteSelector(state)
        const stored = accountPreferencesSelector(state)?.[KEY] || current
        const goBack = [setQuote(stored), preferenceNotSaved()]
        // Another currency that is on its way would win otherwise.
        const isBeingSaved = isPreferenceBeingSavedSelector(state, KEY)
        return from(getPreferences([KEY])).pipe(
          timeout({ each: MAX_READ_TIME_IN_MS, scheduler }),
          map(fresh => [
            setQuote(quote),
            ...(fresh[KEY] === quote && !isBeingSaved
              ? []
              : [updateAccountPreferences({ [KEY]: quote }, goBack)]),
          ]),
          catchError((error: unknown) =>
            of([
              ...(stored === current ? [] : [setQuote(stored)]),
              preferenceNotSaved(getApiErrorCode(error)),
            ]),
          ),
          concatMap(actions => from(actions)),
          takeUntil(sessionChange$),
        )
      }),
    )
