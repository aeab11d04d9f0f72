import { moduleManager } from '@veltra/framework/moduleManager'
import { authReducer } from './auth'
import { authLanguages } from './texts'

moduleManager.defineModule('auth', () => ({
  reducers: { auth: authReducer },
  laterEffects: async () => [(await import('./deviceApproval.effects')).approveDeviceLongToken$],
  featureFlags: { deviceApprovalLink: { type: 'boolean', defaultValue: true } },
  ...authLanguages,
}))
