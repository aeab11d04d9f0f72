import { earnFlags } from '@veltra/app-shared/flags/tables/earn'
import { earnReducer } from '@veltra/earn/reducer'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const earn = {
  slices: { earn: earnReducer },
  effects: () => import('./effects'),
  flags: earnFlags,
  screens,
  links,
  texts,
  gallery: () => import('./gallery'),
} satisfies Feature
