import { onboardingFlags } from '@veltra/app-shared/flags/tables/onboarding'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import { texts } from './texts'

export const onboarding = {
  flags: onboardingFlags,
  experiments: [
    'forceAccountCreationExperiment',
    'loggedOutCarouselTranslationsExperiment',
    'usernameRemovalEnabled',
    'smartDocumentCaptureEnabled',
    'addressAutocompleteEnabled',
  ],
  screens,
  texts,
} satisfies Feature
