import { notificationsFlags } from '@veltra/app-shared/flags/tables/notifications'
import type { Feature } from '@veltra/navigation/Feature'
import { contentCardsReducer } from '@veltra/notifications/contentCards/reducer'
import { zimNotificationsReducer } from '@veltra/notifications/preferences/reducer'
import { priceAlertsReducer } from '@veltra/notifications/priceAlerts/reducer'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const notifications = {
  slices: {
    contentCards: contentCardsReducer,
    priceAlerts: priceAlertsReducer,
    zimNotifications: zimNotificationsReducer,
  },
  effects: () => import('./effects'),
  flags: notificationsFlags,
  screens,
  links,
  texts,
  gallery: () => import('./gallery'),
} satisfies Feature
