import { authFlags } from '@veltra/app-shared/flags/tables/auth'
import { zimAuthReducer } from '@veltra/authentication/zimAuth'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import { startEffects } from './startEffects'
import { devicesReducer } from './state/devices'
import { texts } from './texts'

export const auth = {
  slices: { zimAuth: zimAuthReducer, devices: devicesReducer },
  startEffects,
  effects: () => import('./effects'),
  flags: authFlags,
  screens,
  links,
  texts,
} satisfies Feature
