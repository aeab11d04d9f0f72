import { contentCardsEffects } from '@veltra/notifications/contentCards/effects'
import { preferencesEffects } from '@veltra/notifications/preferences/effects'
import { priceAlertsEffects } from '@veltra/notifications/priceAlerts/effects'
import { pushEffects } from '@veltra/notifications/push/effects'

export const effects = [...priceAlertsEffects, ...preferencesEffects, ...pushEffects, ...contentCardsEffects]
