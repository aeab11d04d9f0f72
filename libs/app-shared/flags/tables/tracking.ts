import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const trackingFlags = {
  brazeTrackingEnabled: {
    type: 'boolean',
    defaultValue: config.brazeTrackingEnabled,
    alias: 'strongSouthTornado',
  },
  attPromptEnabled: { type: 'boolean', defaultValue: false, alias: 'similarityWandingPersist' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof trackingFlags> {}
}
