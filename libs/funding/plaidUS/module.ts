import { moduleManager } from '@veltra/framework/moduleManager'
import '../configuration'
import { plaidUSFlags } from './flags'
import { plaidUSReducer } from './reducer'

/** Deposits from linked banks in the USA. */
export const plaidUSModuleConfig = moduleManager.defineModule('plaidUS', configuration => ({
  androidPackageName: configuration.androidPackageName,
  plaidRedirectUrl: configuration.plaidRedirectUrl,
  reducers: { plaidUS: plaidUSReducer },
  laterEffects: async () => (await import('./effects')).plaidUSEffects,
  featureFlags: plaidUSFlags,
}))
