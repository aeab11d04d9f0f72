import { marginFlags } from '@veltra/app-shared/flags/tables/margin'
import { marginSlices } from '@veltra/margin/slices'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'

export const margin = {
  slices: marginSlices,
  flags: marginFlags,
  screens,
} satisfies Feature
