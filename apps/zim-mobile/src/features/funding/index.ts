import { fundingFlags } from '@veltra/app-shared/flags/tables/funding'
import { depositReducer, withdrawalReducer } from '@veltra/funding/statuses'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const funding = {
  slices: { deposit: depositReducer, withdrawal: withdrawalReducer },
  effects: () => import('./effects'),
  flags: fundingFlags,
  experiments: ['fundingWidgetExperiment'],
  screens,
  links,
} satisfies Feature
