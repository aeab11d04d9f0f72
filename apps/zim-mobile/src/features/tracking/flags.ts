import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const trackingFlags = {
  brazeTrackingEnabled: {
    type: 'boolean',
    defaultValue: config.brazeTrackingEnabled,
    alias: 'strongSouthTornado',
  },
  attPromptEnabled: { type: 'boolean', defaultValue: false, alias: 'similarityWandingPersist' },
} satisfies Record<string, FeatureFlagEntry>
