import { moduleManager } from '@veltra/framework/moduleManager'
import { userAccountReducer } from './account'
import { UserReducer } from './agreements'

moduleManager.defineModule('userAccount', () => ({
  reducers: { userAccount: userAccountReducer, user: UserReducer },
  laterEffects: async () => (await import('./effects')).userAccountEffects,
}))
