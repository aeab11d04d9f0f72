import { futuresFlags } from '@veltra/app-shared/flags/tables/futures'
import { futuresReducer } from '@veltra/futures/slice/reducer'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const futures = {
  slices: { futures: futuresReducer },
  effects: () => import('./effects'),
  flags: futuresFlags,
  screens,
  links,
} satisfies Feature
