import { accountFlags } from '@veltra/app-shared/flags/tables/account'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const account = {
  flags: accountFlags,
  screens,
  links,
} satisfies Feature
