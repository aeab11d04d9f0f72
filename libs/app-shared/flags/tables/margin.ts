import { MARGIN_BLOCKLIST } from '../../countryLists'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const marginFlags = {
  MARGIN_BLOCKLIST: { type: 'object', defaultValue: MARGIN_BLOCKLIST },
  enableCanadaMarginShutdownBanner: { type: 'boolean', defaultValue: false, alias: 'palaceCandidateClass' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof marginFlags> {}
}
