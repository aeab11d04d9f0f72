import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const dynamicContentFlags = {
  isBelgiumRegulatoryBannerVisible: { type: 'boolean', defaultValue: false, alias: 'slideMagnificentRoot' },
  isUKRegulatoryBannerVisible: { type: 'boolean', defaultValue: false, alias: 'afternoonTea' },
  deltaRegulatoryDisclaimer: { type: 'boolean', defaultValue: false, alias: 'skopjeBitolaOhrid' },
} satisfies Record<string, FeatureFlagEntry>
