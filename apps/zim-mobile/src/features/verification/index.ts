import type { Feature } from '@veltra/navigation/Feature'
import { verificationDraftReducer } from './personalData/state/draft'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const verification = {
  slices: { verificationDraft: verificationDraftReducer },
  screens,
  links,
  texts,
  gallery: () => import('./gallery'),
} satisfies Feature
