import { fundingFlags } from '@veltra/app-shared/flags/tables/funding'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import en from './texts/en.json'

export const funding = {
  flags: fundingFlags,
  experiments: ['fundingWidgetExperiment'],
  effects: () => import('./effects'),
  screens,
  links,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
