import { onboardingFlags } from '@veltra/app-shared/flags/tables/onboarding'
import { moduleManager } from '@veltra/framework/moduleManager'
import { onboardingReducer } from './state/onboarding'
import en from './texts/en.json'

moduleManager.defineModule('onboarding', () => ({
  featureFlags: onboardingFlags,
  experiments: [
    'forceAccountCreationExperiment',
    'loggedOutCarouselTranslationsExperiment',
    'usernameRemovalEnabled',
    'smartDocumentCaptureEnabled',
    'addressAutocompleteEnabled',
  ],
  translations: { en: { shared: en } },
  reducers: { onboarding: onboardingReducer },
  laterEffects: async () => (await import('./effects')).onboardingEffects,
}))
