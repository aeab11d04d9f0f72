import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const marketsFlags = {
  baseAssetsFilterEnabled: { type: 'boolean', defaultValue: config.baseAssetsFilterEnabled },
  marketFXPairsExceptionIcons: { type: 'object', defaultValue: config.marketFXPairsExceptionIcons },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof marketsFlags> {}
}
