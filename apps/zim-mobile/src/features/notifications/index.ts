import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { notificationsFlags } from './flags'
export { loadContentCards } from './state/contentCards'
export { notificationsRootScreens } from './rootScreens'

export const priceAlertsReducer = emptySliceReducer
export const zimNotificationsReducer = emptySliceReducer
export const contentCardsReducer = emptySliceReducer

export const priceAlertsEffects: readonly Effect[] = []
export const notificationEffects: readonly Effect[] = []
export const contentCardsEffects: readonly Effect[] = []

export const NotificationCenterStackComponent = placeToCome('Notifications')
