import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import { transferReducer } from './state/transfer'
import en from './texts/en.json'

export const transfer = {
  slices: { transfer: transferReducer },
  effects: () => import('./effects'),
  screens,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
