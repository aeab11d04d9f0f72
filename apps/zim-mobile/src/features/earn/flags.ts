import { config } from '@veltra/app-shared/config'
import { STAKE_BLOCKLIST } from '@veltra/app-shared/countryLists'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const earnFlags = {
  ENABLE_STAKING: { type: 'boolean', defaultValue: config.ENABLE_STAKING },
  stakeRestrictedCountries: { type: 'object', defaultValue: STAKE_BLOCKLIST, alias: 'seatingSandwichAttack' },
  stakeRestrictionWarning: {
    type: 'object',
    defaultValue: { US: config.VELTRA_POST_STAKING_AT_VELTRA },
    alias: 'yellowFishRoku',
  },
  autoEarnEnabled: { type: 'boolean', defaultValue: false, alias: 'purplePenguin' },
} satisfies Record<string, FeatureFlagEntry>
