import { securityReducer } from '@veltra/authentication/security/reducer'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'

export const security = {
  slices: { security: securityReducer },
  effects: () => import('./effects'),
  screens,
  gallery: () => import('./gallery'),
} satisfies Feature
