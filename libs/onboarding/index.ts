import { moduleManager } from '@veltra/framework/moduleManager'
import { onboardingReducer } from './state/onboarding'

moduleManager.defineModule('onboarding', () => ({
  reducers: { onboarding: onboardingReducer },
  laterEffects: async () => (await import('./effects')).onboardingEffects,
}))
