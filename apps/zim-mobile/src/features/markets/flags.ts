import { config } from '@veltra/app-shared/config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const marketsFlags = {
  baseAssetsFilterEnabled: { type: 'boolean', defaultValue: config.baseAssetsFilterEnabled },
  marketFXPairsExceptionIcons: { type: 'object', defaultValue: config.marketFXPairsExceptionIcons },
} satisfies Record<string, FeatureFlagEntry>
