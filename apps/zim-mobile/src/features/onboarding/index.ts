import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import { texts } from './texts'

export const onboarding = {
  screens,
  texts,
} satisfies Feature
