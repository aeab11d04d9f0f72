import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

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
} satisfies Record<string, FeatureFlagEntry>
