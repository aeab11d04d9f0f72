import { earnFlags } from '@veltra/app-shared/flags/tables/earn'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const earn = {
  flags: earnFlags,
  screens,
  links,
} satisfies Feature
