import { moduleManager } from '@veltra/framework/moduleManager'
import { authReducer } from './auth'

moduleManager.defineModule('auth', () => ({
  reducers: { auth: authReducer },
  laterEffects: async () => [(await import('./deviceApproval.effects')).approveDeviceLongToken$],
}))
