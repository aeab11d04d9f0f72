import { marginFlags } from '@veltra/app-shared/flags/tables/margin'
import { marginSlices } from '@veltra/margin/slices'
import type { Feature } from '@veltra/navigation/Feature'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { screens } from './stacks'
import { texts } from './texts'

export const margin = {
  slices: marginSlices,
  effects: () => import('./effects'),
  flags: marginFlags,
  screens,
  slots: {
    OpenPositionsScreen: lazyPart(() =>
      import('./openPositions/screens/OpenPositionsScreen').then(module => module.OpenPositionsScreen),
    ),
  },
  texts,
} satisfies Feature
