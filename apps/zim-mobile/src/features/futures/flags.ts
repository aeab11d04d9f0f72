import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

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
