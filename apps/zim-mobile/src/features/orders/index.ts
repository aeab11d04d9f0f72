import { ordersFlags } from '@veltra/app-shared/flags/tables/orders'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const orders = {
  flags: ordersFlags,
  experiments: ['defaultOrderTypeExperiment'],
  screens,
  links,
} satisfies Feature
