import type { Feature } from '@veltra/navigation/Feature'
import { securityReducer } from '@veltra/security/state/reducer'
import { screens } from './stacks'
import { texts } from './texts'

export const security = {
  slices: { security: securityReducer },
  effects: () => import('./effects'),
  screens,
  texts,
  gallery: () => import('./gallery'),
} satisfies Feature
