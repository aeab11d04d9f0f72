import { futuresFlags } from '@veltra/app-shared/flags/tables/futures'
import { dropFuturesFormsOfLastRun$ } from '@veltra/futures/orderForm/formsOfLastRun'
import { futuresSlices } from '@veltra/futures/slices'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const futures = {
  slices: futuresSlices,
  startEffects: [dropFuturesFormsOfLastRun$],
  effects: () => import('./effects'),
  flags: futuresFlags,
  screens,
  links,
  texts,
} satisfies Feature
