import { moduleManager } from '@veltra/framework/moduleManager'
import { onboardingReducer } from './state/onboarding'
import en from './texts/en.json'

moduleManager.defineModule('onboarding', () => ({
  translations: { en: { shared: en } },
  reducers: { onboarding: onboardingReducer },
  laterEffects: async () => (await import('./effects')).onboardingEffects,
}))
