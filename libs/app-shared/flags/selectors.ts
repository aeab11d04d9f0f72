import { createSelector } from 'reselect'
import type { RootState } from '@veltra/framework/state'
import './appFlags'
import { createFeatureFlagSelector } from './createFeatureFlagSelector'

export const featureFlagsSelector = ({ appShared }: RootState) => appShared.featureFlags

export const featureFlagsHaveLoadedSelector = createSelector(
  [featureFlagsSelector],
  flags => flags !== undefined && Object.keys(flags).length > 0,
)

export const appMinVersionSelector = createFeatureFlagSelector('appMinVersion')
/** Locale tags, separated by commas. */
export const enabledLocalesFeatureSelector = createFeatureFlagSelector('enabledLocales')
export const euMandatoryDeviceApprovalFeatureSelector = createFeatureFlagSelector('euMandatoryDeviceApproval')
export const globalLanguagePreferenceEnabled = createFeatureFlagSelector('globalLanguagePreference')
export const languageSwitcherFeatureEnabled = createFeatureFlagSelector('languageSwitcher')
export const localisedSignUpFeatureSelector = createFeatureFlagSelector('localisedSignUp')
/** "prod" or "dev"; anything else turns the corrections of texts over the air off. */
export const phraseOverTheAirEnvSelector = createFeatureFlagSelector('phraseOverTheAirEnv')
export const accountSecurityScreenSelector = createFeatureFlagSelector('accountSecurityScreen')
