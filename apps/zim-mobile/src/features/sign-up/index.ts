import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const signUp = { screens, links, gallery: () => import('./gallery') } satisfies Feature
