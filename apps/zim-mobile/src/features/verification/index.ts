import type { Feature } from '@veltra/navigation/Feature'
import { verificationDraftReducer } from './personalData/state/draft'
import { links } from './routes'
import { screens } from './stacks'
import en from './texts/en.json'

export const verification = {
  slices: { verificationDraft: verificationDraftReducer },
  screens,
  links,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
