/*
 * Turns feature flags into selectors over the root state, so that the rest of the onboarding asks
 * the state and not the flags themselves. The string given to the factory names the flag: a
 * constant may be renamed freely, but another string asks for another flag. Most are passed on as
 * they come, while the first verification screen is derived: 'variantA' gives the name, and
 * whatever else the flag holds gives the phone number.
 */
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { Selector } from '@veltra/framework/state'

/** What happens to who hasn't finished the onboarding: the values of `forcedOnboarding`. */
export const ForcedOnboardingExperimentVariants = {
  CONTROL: 'a',
  FORCED_ONBOARDING: 'b',
  SKIP_ONBOARDING: 'c',
} as const

// Sign-up

export const usernameRemovalEnabledSelector = createFeatureFlagSelector('usernameRemovalEnabled')
export const isOnboardingNotificationOptInScreenEnabledSelector = createFeatureFlagSelector(
  'onboardingNotificationOptInScreenEnabled',
)
export const pushNotificationsFeatureSelector = createFeatureFlagSelector('pushNotifications')
/**
 * A flag of its own: nothing here makes it depend on `pushNotifications`, so who needs both has to
 * ask both.
 */
export const pushNotificationsEntryFeatureSelector = createFeatureFlagSelector('pushNotificationsEntry')
export const brazeTrackingSelector = createFeatureFlagSelector('brazeTracking')
/**
 * Compare it with `ForcedOnboardingExperimentVariants` and don't test it for truth: the control
 * group's 'a' is as truthy as 'b' or 'c'.
 */
export const forcedOnboardingExperimentSelector = createFeatureFlagSelector('forcedOnboarding')

// Verification

export const phoneNumberAfterDOBSelector = createFeatureFlagSelector('phoneNumberAfterDOB')
/** What the user is asked first of all about themselves. */
export const firstVerificationScreenSelector: Selector<'OnboardingName' | 'OnboardingPhoneNumber'> = state =>
  phoneNumberAfterDOBSelector(state) === 'variantA' ? 'OnboardingName' : 'OnboardingPhoneNumber'
export const addressAutocompleteEnabledSelector = createFeatureFlagSelector('addressAutocompleteEnabled')
/**
 * Not enough alone: `shouldUseSmartDocumentCaptureSelector` also wants
 * `config.smartDocumentCapture`, and stays false without it even when this flag is on.
 */
export const smartDocumentCaptureEnabledSelector = createFeatureFlagSelector('smartDocumentCaptureEnabled')
export const starterTierBlacklistFeatureSelector = createFeatureFlagSelector('starterTierBlacklist')

// The questionnaires of the exchange that the app shows

export const kycFlowEnabledSelector = createFeatureFlagSelector('kycFlowEnabled')
/**
 * Neither this nor the flags below are combined with `kycFlowEnabled` here.
 */
export const qulFlowsEnabledSelector = createFeatureFlagSelector('qulFlowsEnabled')
export const bviFlowsEnabledSelector = createFeatureFlagSelector('bviFlowsEnabled')
export const qenFlowsEnabledSelector = createFeatureFlagSelector('qenFlowsEnabled')
/**
 * Asked apart from `qenFlowsEnabled`, so one may be on while the other is off.
 */
export const qenSSNOccupationEnabledSelector = createFeatureFlagSelector('qenSSNOccupationEnabled')
export const briselFlowsEnabledSelector = createFeatureFlagSelector('briselFlowsEnabled')
export const spainVaspEnabledSelector = createFeatureFlagSelector('spainVaspEnabled')
export const ukFinPromFlowsEnabledSelector = createFeatureFlagSelector('ukFinPromFlowsEnabled')
export const europeTermsOfServiceEnabledSelector = createFeatureFlagSelector('europeTermsOfServiceEnabled')
/**
 * No precedence over the European flag is set here: where both are on, the caller has to choose.
 */
export const globalTermsOfServiceEnabledSelector = createFeatureFlagSelector('globalTermsOfServiceEnabled')
