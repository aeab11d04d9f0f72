import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const futuresFlags = {
  futuresEnabled: { type: 'boolean', defaultValue: false, alias: 'notInThePast' },
  futuresTradingEnabled: { type: 'boolean', defaultValue: false, alias: 'collateralDamage' },
  futuresTradingCountryRestrictions: {
    type: 'object',
    defaultValue: ['DE', 'JP', 'IT', 'FR', 'ES', 'AU', 'SG', 'CA', 'NL', 'US', 'RU'],
    alias: 'hereThereOrAfter',
  },
  futuresFtueCountryRestrictions: {
    type: 'object',
    defaultValue: [] as string[],
    alias: 'thereAndBackAgain',
  },
  enableFuturesBetaLabel: { type: 'boolean', defaultValue: false, alias: 'atebOrNot' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof futuresFlags> {}
}
