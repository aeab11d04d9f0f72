/*
 * Registers the auth reducer, texts and feature flag; `setApiCsrf$` is imported right away, the
 * other effects through a dynamic import.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import { authReducer } from './auth'
import { setApiCsrf$ } from './csrfAuth.effects'
import { authLanguages } from './texts'

moduleManager.defineModule('auth', () => ({
  reducers: { auth: authReducer },
  effects: [setApiCsrf$],
  laterEffects: async () => (await import('./effects')).authEffects,
  featureFlags: { deviceApprovalLink: { type: 'boolean', defaultValue: true } },
  translations: authLanguages,
}))
