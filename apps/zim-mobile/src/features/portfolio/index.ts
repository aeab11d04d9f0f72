import { portfolioFlags } from '@veltra/app-shared/flags/tables/portfolio'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const portfolio = {
  flags: portfolioFlags,
  screens,
  links,
} satisfies Feature
