import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { notificationsFlags } from './flags'
export { loadContentCards } from './state/contentCards'

export const priceAlertsReducer = emptySliceReducer
export const zimNotificationsReducer = emptySliceReducer
export const contentCardsReducer = emptySliceReducer

export const priceAlertsEffects: readonly Effect[] = []
export const notificationEffects: readonly Effect[] = []
export const contentCardsEffects: readonly Effect[] = []

export const NotificationCenterStackComponent = placeToCome('Notifications')
export const PushNotificationsPanel = placeToCome('Push notifications')
export const EnablePushNotificationsPanel = placeToCome('Push notifications')
export const PriceAlertsNavigator = placeToCome('Price alerts')
