import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const dynamicContentFlags = {
  isBelgiumRegulatoryBannerVisible: { type: 'boolean', defaultValue: false, alias: 'slideMagnificentRoot' },
  isUKRegulatoryBannerVisible: { type: 'boolean', defaultValue: false, alias: 'afternoonTea' },
  deltaRegulatoryDisclaimer: { type: 'boolean', defaultValue: false, alias: 'skopjeBitolaOhrid' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof dynamicContentFlags> {}
}
