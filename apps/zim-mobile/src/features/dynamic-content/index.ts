import { dynamicContentFlags } from '@veltra/app-shared/flags/tables/dynamic-content'
import type { Feature } from '@veltra/navigation/Feature'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { dynamicContentReducer } from './state/acknowledgements'
import en from './texts/en.json'

export const dynamicContent = {
  slices: { dynamicContent: dynamicContentReducer },
  effects: () => import('./effects'),
  flags: dynamicContentFlags,
  texts: { en },
  slots: {
    RegulatoryNotices: lazyPart(() =>
      import('./components/RegulatoryNotices').then(module => module.RegulatoryNotices),
    ),
  },
} satisfies Feature
