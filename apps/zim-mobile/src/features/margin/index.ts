import { marginFlags } from '@veltra/app-shared/flags/tables/margin'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'

export const margin = {
  flags: marginFlags,
  screens,
} satisfies Feature
