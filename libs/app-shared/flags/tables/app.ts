import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const appFlags = {
  enableWebSocketProblemsBanner: {
    type: 'boolean',
    defaultValue: config.enableWebSocketProblemsBanner,
    alias: 'industryHealthyBear',
  },
  maintenanceModeFullScreenEnabled: { type: 'boolean', defaultValue: false, alias: 'downTheTools' },
  appErrorStatesEnabled: { type: 'boolean', defaultValue: false, alias: 'patienceBubbleHeavy' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof appFlags> {}
}
