import { moduleManager } from '@veltra/framework/moduleManager'
import { userAccountReducer } from './account'

moduleManager.defineModule('userAccount', () => ({
  reducers: { userAccount: userAccountReducer },
  laterEffects: async () => (await import('./effects')).userAccountEffects,
}))
