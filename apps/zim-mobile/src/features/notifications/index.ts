import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { notificationsFlags } from '@veltra/app-shared/flags/tables/notifications'
export { loadContentCards } from './state/contentCards'
export { notificationsRootScreens } from './rootScreens'

export const priceAlertsReducer = emptySliceReducer
export const zimNotificationsReducer = emptySliceReducer
export const contentCardsReducer = emptySliceReducer

export const NotificationCenterStackComponent = placeToCome('Notifications')
