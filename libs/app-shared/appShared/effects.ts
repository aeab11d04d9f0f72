/*
 * Carries news both ways between the store and the platform. The device's colour mode, app state
 * and connection become actions for the reducer, while the theme and locale derived from the state
 * go out to the native layer, i18next and tracking. The outward effects end in ignoreElements, so
 * they dispatch nothing. The theme at start and the locale wait for appSharedRehydrated, or the
 * defaults would be announced before the stored choice.
 */
import i18next from 'i18next'
import {
  distinctUntilChanged,
  EMPTY,
  filter,
  first,
  ignoreElements,
  map,
  startWith,
  switchMap,
  tap,
} from 'rxjs'
import type { Effect, StateStream } from '@veltra/framework/effects'
import { isStoredElsewhere } from '@veltra/framework/tabNews'
import { appState$, getAppState } from '@veltra/platform/appState'
import { darkMode$ } from '@veltra/platform/colorMode'
import { netInfoStatus$ } from '@veltra/platform/connectivity'
import { switchDarkTheme } from '@veltra/platform/nativeTheme'
import { i18NextService } from '../intl/i18NextService'
import { phraseOTAFeatureFlagWatcher$ } from '../intl/phrase/phraseOTAFeatureFlagWatcher'
import { recordError } from '../recordError'
import { trackingService } from '../tracking/TrackingService'
import { appStateChanged, connectionStatusChanged, setSelectedTheme, setSystemTheme } from './actions'
import { modeToTheme } from './reducer'
import {
  appSharedRehydrated,
  localeSelector,
  selectedThemeSelector,
  systemThemeSelector,
  themeSelector,
} from './selectors'

/**
 * A mode that matches the stored systemTheme is dropped, so only a real change of the device's
 * theme is dispatched.
 */
const setSystemTheme$: Effect = (_, state$) =>
  darkMode$.pipe(
    map(modeToTheme),
    filter(theme => theme !== systemThemeSelector(state$.value)),
    map(setSystemTheme),
  )

const setAppState$: Effect = () => appState$.pipe(map(appStateChanged))

/** What polls or loads does so on this news. Nobody needs that in the background, so it waits for the user's return. */
const connectionStatus$: Effect = () =>
  appState$.pipe(
    startWith(getAppState()),
    switchMap(appState => (appState === 'background' ? EMPTY : netInfoStatus$)),
    distinctUntilChanged(),
    map(connectionStatusChanged),
  )

/**
 * The second argument tells whether the user chose the theme: a dark device with no choice gives
 * (true, false).
 */
const tellThemeToNative = ({ value }: StateStream) =>
  switchDarkTheme(themeSelector(value) === 'dark', !!selectedThemeSelector(value))

/** The choice may have been made in another tab of the browser. */
const setSelectedThemeToNative$: Effect = (action$, state$) =>
  action$.pipe(
    filter(action => action.type === setSelectedTheme.type || isStoredElsewhere(action)),
    tap(() => tellThemeToNative(state$)),
    ignoreElements(),
  )

/**
 * Completes at the first rehydrated state, so it runs once; later choices go through
 * setSelectedThemeToNative$.
 */
const setSelectedThemeToNativeOnAppStart$: Effect = (_, state$) =>
  state$.pipe(
    first(appSharedRehydrated),
    tap(() => tellThemeToNative(state$)),
    ignoreElements(),
  )

const switchLanguage = async (locale: string) => {
  await i18NextService.awaitInit()
  await i18next.changeLanguage(locale)
}

/**
 * The index counts distinct locales, not state updates: with en-US and then de, index 0 only
 * informs tracking, and index 1 also switches the texts. Both promises catch their own errors, so
 * a failure is recorded and the stream goes on.
 */
const setLanguage$: Effect = (_, state$) =>
  state$.pipe(
    filter(appSharedRehydrated),
    map(localeSelector),
    distinctUntilChanged(),
    map((locale, index) => {
      trackingService.setLocale(locale).catch(recordError)
      // Translation starts in the first locale by itself.
      if (index > 0) switchLanguage(locale).catch(recordError)
    }),
    ignoreElements(),
  )

export const appSharedEffects: readonly Effect[] = [
  setSystemTheme$,
  setAppState$,
  connectionStatus$,
  setSelectedThemeToNative$,
  setSelectedThemeToNativeOnAppStart$,
  setLanguage$,
  phraseOTAFeatureFlagWatcher$,
]
