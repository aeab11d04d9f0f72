import { securityReducer } from '@veltra/authentication/security/reducer'
import type { Feature } from '@veltra/navigation/Feature'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { screens } from './stacks'
import { texts } from './texts'

export const security = {
  slices: { security: securityReducer },
  effects: () => import('./effects'),
  screens,
  texts,
  slots: {
    SecurityScreen: lazyScreen(() => import('./overview/screens/SecurityScreen').then(m => m.SecurityScreen)),
  },
  gallery: () => import('./gallery'),
} satisfies Feature
