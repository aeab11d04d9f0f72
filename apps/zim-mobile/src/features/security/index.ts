import { securityReducer } from '@veltra/authentication/security/reducer'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import { texts } from './texts'

export const security = {
  slices: { security: securityReducer },
  effects: () => import('./effects'),
  screens,
  texts,
  gallery: () => import('./gallery'),
} satisfies Feature
