import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import en from './texts/en.json'

export const transfer = {
  effects: () => import('./effects'),
  screens,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
