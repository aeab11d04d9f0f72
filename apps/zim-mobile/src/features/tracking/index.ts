import { trackingFlags } from '@veltra/app-shared/flags/tables/tracking'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'
import { trackingReducer } from './state/firstInvestment'
import { texts } from './texts'

export const tracking = {
  slices: { trackingReducer },
  effects: () => import('./effects'),
  flags: trackingFlags,
  screens,
  texts,
} satisfies Feature
