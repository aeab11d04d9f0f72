import { supportFlags } from '@veltra/app-shared/flags/tables/support'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import en from './texts/en.json'

export const support = {
  effects: () => import('./effects'),
  flags: supportFlags,
  screens,
  texts: { en },
} satisfies Feature
