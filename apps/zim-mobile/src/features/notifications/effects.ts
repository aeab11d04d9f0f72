import type { EffectGroups } from '@veltra/navigation/Feature'
import { contentCardsEffects } from '@veltra/notifications/contentCards/effects'
import { preferencesEffects } from '@veltra/notifications/preferences/effects'
import { priceAlertsEffects } from '@veltra/notifications/priceAlerts/effects'
import { pushEffects } from '@veltra/notifications/push/effects'

export const effects: EffectGroups = {
  34: priceAlertsEffects,
  38: [...preferencesEffects, ...pushEffects],
  40: contentCardsEffects,
}
