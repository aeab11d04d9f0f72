import { onboardingFlags } from '@veltra/app-shared/flags/tables/onboarding'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const onboarding = {
  flags: onboardingFlags,
  experiments: ['forceAccountCreationExperiment', 'loggedOutCarouselTranslationsExperiment'],
  screens,
  links,
  texts,
} satisfies Feature
