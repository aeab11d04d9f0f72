import { config } from '../../config'
import { STAKE_BLOCKLIST } from '../../countryLists'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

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

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof earnFlags> {}
}
