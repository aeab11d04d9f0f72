import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'

export const security = {
  screens,
  gallery: () => import('./gallery'),
} satisfies Feature
