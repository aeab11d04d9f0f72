import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const authFlags = {
  forgotPasswordWithoutUsername: { type: 'boolean', defaultValue: false, alias: 'costGhostSwan' },
  isFraudSdkEnabled: { type: 'boolean', defaultValue: false, alias: 'lunchIsPacked' },
  isSMv2Enabled: { type: 'boolean', defaultValue: false, alias: 'funkyBananaBunch' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof authFlags> {}
}
