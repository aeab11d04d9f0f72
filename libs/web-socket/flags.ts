import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'

export const webSocketFlags = {
  /** Reports the error messages of the feeds. */
  enableSubscriptionErrorStatusLogging: { type: 'boolean', defaultValue: false },
  /** Keeps a log of all messages, for testers. */
  enableWebSocketDebugScreen: { type: 'boolean', defaultValue: false },
} satisfies Record<string, FeatureFlagEntry>

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof webSocketFlags> {}
}
