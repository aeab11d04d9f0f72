import { notificationsFlags } from '@veltra/app-shared/flags/tables/notifications'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'

export const notifications = {
  flags: notificationsFlags,
  screens,
  links,
} satisfies Feature
