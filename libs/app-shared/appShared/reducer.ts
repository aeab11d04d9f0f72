/*
 * Keeps the settings and device facts that the whole app shares. Each action replaces its own
 * fields in a copied state, and persistReducer wraps the plain reducer to store the user's choices
 * and the feature flags. What describes the device or the current run, such as systemTheme,
 * appState and ready, is not stored and starts from INITIAL_STATE. The selectors combine both
 * sorts, for instance a stored theme with the device's.
 */
import { mapValues } from 'es-toolkit/object'
import { createReducer } from '@veltra/framework/createReducer'
import { isLike, isOneOf, isOptional, isText, type Kind } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { initialMode, type ColorMode } from '@veltra/platform/colorMode'
import { getAppCountry } from '@veltra/platform/locale'
import { getFeatureFlagConfigs } from '../flags/createFeatureFlagSelector'
import { splitLocale } from '../intl/locale'
import {
  appReady,
  appStateChanged,
  connectionStatusChanged,
  setAppLocale,
  setFeatureFlags,
  setQuote,
  setSelectedTheme,
  setSystemTheme,
} from './actions'
import { defaultAppQuote } from './defaultQuotes'

/** "base" is the light theme. */
export type ThemeName = 'base' | 'dark'

export type FeatureFlagValues = Readonly<Record<string, unknown>>

export interface AppSharedState {
  quote: string
  /** Absent: follow the device. */
  selectedTheme?: ThemeName
  /**
   * Kept up to date even while selectedTheme overrides it, so that dropping the choice has a
   * current theme to fall back on.
   */
  systemTheme: ThemeName
  appState: string
  connectionStatus: string
  featureFlags?: FeatureFlagValues
  language?: string
  region?: string
  ready: boolean
}

/**
 * Adds the slice to the framework's RootState under "appShared", so the store must mount the
 * reducer by that name. PersistRecord supplies the _persist field that appSharedRehydrated reads.
 */
declare module '@veltra/framework/state' {
  interface RootState {
    appShared: AppSharedState & PersistRecord
  }
}

/**
 * Settings are stored under this key; after a change of its text, those stored before would no
 * longer be found.
 */
export const APP_SHARED_REDUCER_KEY = 'appSharedReducer'

/**
 * Every mode other than "dark" counts as light.
 */
export const modeToTheme = (mode: ColorMode): ThemeName => (mode === 'dark' ? 'dark' : 'base')

const INITIAL_STATE: AppSharedState = Object.freeze({
  quote: defaultAppQuote(getAppCountry()),
  systemTheme: modeToTheme(initialMode),
  appState: 'active',
  connectionStatus: 'CONNECTED',
  ready: false,
})

const reducer = createReducer(INITIAL_STATE, on => [
  on(setQuote, (state, { payload }) => ({ ...state, quote: payload.quote })),
  on(setSelectedTheme, (state, { payload }) => ({ ...state, selectedTheme: payload.theme })),
  on(setSystemTheme, (state, { payload }) => ({ ...state, systemTheme: payload.theme })),
  on(appStateChanged, (state, { payload }) => ({ ...state, appState: payload.appState })),
  on(setAppLocale, (state, { payload }) => {
    // Both parts are overwritten, even when the region is missing: "de" after "es-ES" leaves no
    // region, where keeping the old one would give "de-ES".
    const [language, region] = splitLocale(payload.locale)
    return { ...state, language, region }
  }),
  on(appReady, state => ({ ...state, ready: true })),
  on(connectionStatusChanged, (state, { payload }) => ({ ...state, connectionStatus: payload.status })),
  on(setFeatureFlags, (state, { payload }) => ({ ...state, featureFlags: payload.featureFlags })),
])

/** Another release may have declared other flags under the same names. */
const isFlags: Kind<unknown> = flags => {
  // The configs are read at each check, not when the module loads.
  const defaults = mapValues(getFeatureFlagConfigs(), ({ defaultValue }) => defaultValue)
  return isLike(defaults)(flags)
}

export const appSharedReducer = persistReducer<AppSharedState>(
  {
    key: APP_SHARED_REDUCER_KEY,
    timeout: 0,
    whitelist: ['quote', 'selectedTheme', 'featureFlags', 'language', 'region'],
    kinds: {
      selectedTheme: isOptional(isOneOf('base', 'dark')),
      featureFlags: isFlags,
      language: isOptional(isText),
      region: isOptional(isText),
    },
  },
  reducer,
)
