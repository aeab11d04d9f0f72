import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const plaidUSFlags = {
  plaidUSDeposits: { type: 'boolean', defaultValue: false, alias: 'attackConventionalAddition' },
} satisfies Record<string, FeatureFlagEntry>

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof plaidUSFlags> {}
}
