import { supportFlags } from '@veltra/app-shared/flags/tables/support'
import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'

export const support = {
  flags: supportFlags,
  screens,
} satisfies Feature
