import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const appFlags = {
  enableWebSocketProblemsBanner: {
    type: 'boolean',
    defaultValue: config.enableWebSocketProblemsBanner,
    alias: 'industryHealthyBear',
  },
  maintenanceModeFullScreenEnabled: { type: 'boolean', defaultValue: false, alias: 'downTheTools' },
  appErrorStatesEnabled: { type: 'boolean', defaultValue: false, alias: 'patienceBubbleHeavy' },
} satisfies Record<string, FeatureFlagEntry>
