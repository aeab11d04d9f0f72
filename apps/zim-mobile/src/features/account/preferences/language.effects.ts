import { concatMap, distinctUntilChanged, filter, map, merge, skip } from 'rxjs'
import {
  appLanguageSelector,
  enabledLanguagesSelector,
  localeSelector,
  setAppLocale,
} from '@veltra/app-shared/appShared'
import { getLocaleByLangTag, splitLocale } from '@veltra/app-shared/intl/locale'
import { authenticatedSelector } from '@veltra/authentication/auth'
import { ofType, toActionStream, type Actions, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import {
  preferenceNotSaved,
  setAccountPreferences,
  updateAccountPreferences,
} from '@veltra/user-account/actions'
import {
  accountPreferencesLoadedSelector,
  accountPreferencesSelector,
  isPreferenceBeingSavedSelector,
} from '@veltra/user-account/selectors'
import { fillPreference } from './fillPreference'

const KEY = 'global.language'

/** Locales as the account writes them: "fr-fr". */
const toStored = (tag: string) => getLocaleByLangTag(tag).toLowerCase()

const takeFromAccount = (stored: string | undefined, state: RootState): Actions => {
  const current = toStored(appLanguageSelector(state))
  if (!stored) return fillPreference(KEY, current)
  const isCurrent = [current, localeSelector(state).toLowerCase()].includes(stored)
  const isOffered = enabledLanguagesSelector(state).includes(splitLocale(stored)[0])
  return isOffered && !isCurrent ? setAppLocale(stored) : undefined
}

export const syncLanguageFromRemote$: Effect = (action$, state$) =>
  merge(
    action$.pipe(
      ofType(setAccountPreferences),
      filter(({ payload }) => KEY in payload),
      map(({ payload }) => payload[KEY]),
    ),
    // Some languages are offered only once the flags of the user are there.
    state$.pipe(
      map(enabledLanguagesSelector),
      distinctUntilChanged(),
      skip(1),
      filter(() => accountPreferencesLoadedSelector(state$.value)),
      map(() => accountPreferencesSelector(state$.value)?.[KEY]),
    ),
  ).pipe(
    filter(() => !isPreferenceBeingSavedSelector(state$.value, KEY)),
    concatMap(stored => toActionStream(takeFromAccount(stored, state$.value))),
  )

export const syncLanguageToRemote$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setAppLocale),
    map(({ payload }) => payload.locale),
    // What has just come from the account is there already. All else was chosen, and another tab may have changed it since.
    filter(
      locale =>
        authenticatedSelector(state$.value) && locale !== accountPreferencesSelector(state$.value)?.[KEY],
    ),
    map(locale => updateAccountPreferences({ [KEY]: toStored(locale) }, [preferenceNotSaved()])),
  )
