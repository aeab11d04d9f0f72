/*
 * Declares a boolean feature flag, off by default, and merges its type into the shared flag
 * interface, so that selectors can name it.
 */
import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const assetsFlags = {
  localCurrencyEnabled: { type: 'boolean', defaultValue: false, alias: 'xkvfCxfyfEuy' },
} satisfies Record<string, FeatureFlagEntry>

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof assetsFlags> {}
}
