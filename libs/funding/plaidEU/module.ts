import { moduleManager } from '@veltra/framework/moduleManager'
import { plaidFlags } from './flags'
import { plaidReducer } from './reducer'

/** Deposits that the user pays from a bank in Europe. */
moduleManager.defineModule('plaid', () => ({
  reducers: { plaid: plaidReducer },
  laterEffects: async () => (await import('./effects')).plaidEffects,
  featureFlags: plaidFlags,
}))
