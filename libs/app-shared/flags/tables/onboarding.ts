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
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof onboardingFlags> {}
}
