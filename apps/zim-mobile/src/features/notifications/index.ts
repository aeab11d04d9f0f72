import { notificationsFlags } from '@veltra/app-shared/flags/tables/notifications'
import type { Feature } from '@veltra/navigation/Feature'
import { priceAlertsReducer } from '@veltra/notifications/priceAlerts/reducer'
import { links } from './routes'
import { screens } from './stacks'

export const notifications = {
  slices: { priceAlerts: priceAlertsReducer },
  effects: () => import('./effects'),
  flags: notificationsFlags,
  screens,
  links,
} satisfies Feature
