/*
 * Registers the reducers and effects of the user's account with the module manager and types the
 * one configuration value that they need.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import { userAccountReducer } from './account'
import { UserReducer } from './agreements'

declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    userAccount: {
      /** Tells support which app a request came from. */
      zendeskTagPrefix: string
    }
  }
}

export const userAccountModuleConfig = moduleManager.defineModule('userAccount', ({ zendeskTagPrefix }) => ({
  zendeskTagPrefix,
  reducers: { userAccount: userAccountReducer, user: UserReducer },
  // The import runs when this is called, not when the module is defined.
  laterEffects: async () => (await import('./effects')).userAccountEffects,
}))
