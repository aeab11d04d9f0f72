import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const supportFlags = {
  enableInAppSupport: { type: 'boolean', defaultValue: config.enableInAppSupport },
} satisfies Record<string, FeatureFlagEntry>
