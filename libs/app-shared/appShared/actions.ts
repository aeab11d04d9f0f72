import { createAction } from '@veltra/framework/createAction'
import type { FeatureFlagValues, ThemeName } from './reducer'

export interface ExperimentEntry {
  variant?: string
  alias: string
}

export const appReady = createAction('APP_SHARED/READY')
export const setQuote = createAction('APP_SHARED/SET_QUOTE', (quote: string) => ({ quote }))
/** No theme means: follow the device. */
export const setSelectedTheme = createAction('APP_SHARED/SET_SELECTED_THEME', (theme?: ThemeName) => ({
  theme,
}))
export const setSystemTheme = createAction('APP_SHARED/SET_SYSTEM_THEME', (theme: ThemeName) => ({ theme }))
export const appStateChanged = createAction('APP_SHARED/CHANGE_STATE', (appState: string) => ({ appState }))
/** A locale tag such as "en-US", or a language alone. */
export const setAppLocale = createAction('APP_SHARED/SET_APP_LOCALE', (locale: string) => ({ locale }))
export const connectionStatusChanged = createAction(
  'APP_SHARED/CONNECTION_STATUS_CHANGED',
  (status: string) => ({ status }),
)
/** The complete set of flag values; it replaces the one before. */
export const setFeatureFlags = createAction(
  'APP_SHARED/SET_FEATURE_FLAGS',
  (featureFlags: FeatureFlagValues) => ({ featureFlags }),
)
/** Tells which variant of each experiment the user is in. */
export const startExperiments = createAction(
  'APP_SHARED/START_EXPERIMENTS',
  (experiments: Record<string, ExperimentEntry>) => ({ experiments }),
)
