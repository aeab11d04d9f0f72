import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const onboardingFlags = {
  ENABLE_NATIVE_ONBOARDING: { type: 'boolean', defaultValue: config.ENABLE_NATIVE_ONBOARDING },
  expressVerificationEnabled: { type: 'boolean', defaultValue: config.expressVerificationEnabled },
  newExpressTierLimitsEnabled: { type: 'boolean', defaultValue: config.newExpressTierLimitsEnabled },
  forceAccountCreationExperiment: { type: 'string', defaultValue: 'B', alias: 'dividedPerfectApples' },
  loggedOutCarouselTranslationsExperiment: {
    type: 'string',
    defaultValue: 'NOT_IN_EXPERIMENT',
    alias: 'bottleSeaMoon',
  },
  isWelcomeCarouselEnabled: { type: 'boolean', defaultValue: false, alias: 'terrainForcfullyWaging' },

  // Sign-up
  /** Without user names: the e-mail address tells who the user is. */
  usernameRemovalEnabled: { type: 'boolean', defaultValue: true, alias: 'lengthViableDiameter' },
  onboardingNotificationOptInScreenEnabled: { type: 'boolean', defaultValue: false },
  pushNotifications: { type: 'boolean', defaultValue: false },
  pushNotificationsEntry: { type: 'string', defaultValue: 'profileView', alias: 'shortStoryStick' },
  brazeTracking: { type: 'boolean', defaultValue: false, alias: 'publisherAllySculpture' },
  /** One of `ForcedOnboardingExperimentVariants`. */
  forcedOnboarding: { type: 'string', defaultValue: 'a', alias: 'woodNormRare' },

  // Verification
  /** With "variantA" the name is asked for before the phone number. */
  phoneNumberAfterDOB: { type: 'string', defaultValue: 'control', alias: 'nunCoverageStress' },
  addressAutocompleteEnabled: { type: 'boolean', defaultValue: false, alias: 'introvertedKitten' },
  smartDocumentCaptureEnabled: { type: 'boolean', defaultValue: true, alias: 'reloadingStar' },
  starterTierBlacklist: { type: 'object', defaultValue: [] as readonly string[] },

  // The questionnaires of the exchange that the app shows
  kycFlowEnabled: { type: 'boolean', defaultValue: true, alias: 'legGreetingGuideline' },
  qulFlowsEnabled: { type: 'boolean', defaultValue: true, alias: 'soilOfficeWeave' },
  bviFlowsEnabled: { type: 'boolean', defaultValue: true, alias: 'interactiveMoonMarch' },
  qenFlowsEnabled: { type: 'boolean', defaultValue: true, alias: 'oigaMiraVea' },
  qenSSNOccupationEnabled: { type: 'boolean', defaultValue: false, alias: 'whiffOfGrapeshot' },
  briselFlowsEnabled: { type: 'boolean', defaultValue: true, alias: 'precisionSpringNonsense' },
  spainVaspEnabled: { type: 'boolean', defaultValue: false, alias: 'contemporaryBoot' },
  ukFinPromFlowsEnabled: { type: 'boolean', defaultValue: false, alias: 'conscienceGalaxySlot' },
  europeTermsOfServiceEnabled: { type: 'boolean', defaultValue: false, alias: 'transferPresidencyRock' },
  globalTermsOfServiceEnabled: { type: 'boolean', defaultValue: false, alias: 'scaleAnnualSouth' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof onboardingFlags> {}
}
