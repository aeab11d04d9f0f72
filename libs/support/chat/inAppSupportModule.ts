/*
 * Registers the support chat with the module manager under the key inAppSupport, bringing its
 * reducer, its effects and two feature flags. The factory takes the alias out of the app's
 * configuration for createFlags and passes the rest on as it is. The module augmentations type
 * that configuration and add the flags to FeatureFlags, so selectors can name them.
 */
import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { moduleManager, type FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { Selector } from '@veltra/framework/state'
import { inAppSupportReducer } from './reducer'
import type { ZendeskMessagingService } from './ZendeskMessagingService'

interface InAppSupportConfiguration {
  zendeskMessagingService: ZendeskMessagingService
  /** Whether there is a chat in the app. */
  enabledSelector: Selector<boolean>
  inAppSupportFeatureFlagAlias?: string
}

declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    inAppSupport: InAppSupportConfiguration
  }
}

/**
 * Only the first flag takes the alias, which is undefined where the app configures none.
 */
const createFlags = (alias?: string) =>
  ({
    inAppSupportEnabled: { type: 'boolean', defaultValue: false, alias },
    inAppSupportPushNotifications: { type: 'boolean', defaultValue: false },
  }) satisfies Record<string, FeatureFlagEntry>

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<ReturnType<typeof createFlags>> {}
}

export const inAppSupportModuleConfig = moduleManager.defineModule(
  'inAppSupport',
  ({ inAppSupportFeatureFlagAlias, ...configuration }) => ({
    ...configuration,
    reducers: { inAppSupport: inAppSupportReducer },
    // The dynamic import keeps the effects out of the module's own imports until this function is
    // called.
    laterEffects: async () => (await import('./effects')).inAppSupportEffects,
    featureFlags: createFlags(inAppSupportFeatureFlagAlias),
  }),
)
