import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import en from './texts/en.json'

export const signUp = {
  effects: () => import('./effects'),
  screens,
  links,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
