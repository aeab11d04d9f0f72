import { dynamicContentFlags } from '@veltra/app-shared/flags/tables/dynamic-content'
import type { Feature } from '@veltra/navigation/Feature'
import { lazyScreen } from '@veltra/navigation/lazyScreen'

export const dynamicContent = {
  flags: dynamicContentFlags,
  slots: {
    RegulatoryNotices: lazyScreen(() =>
      import('./components/RegulatoryNotices').then(module => module.RegulatoryNotices),
    ),
  },
} satisfies Feature
