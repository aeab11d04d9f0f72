import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const authFlags = {
  forgotPasswordWithoutUsername: { type: 'boolean', defaultValue: false, alias: 'costGhostSwan' },
  isFraudSdkEnabled: { type: 'boolean', defaultValue: false, alias: 'lunchIsPacked' },
  isSMv2Enabled: { type: 'boolean', defaultValue: false, alias: 'funkyBananaBunch' },
} satisfies Record<string, FeatureFlagEntry>
