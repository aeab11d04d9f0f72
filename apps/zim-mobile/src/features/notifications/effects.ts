import type { EffectGroups } from '@veltra/navigation/Feature'
import { priceAlertsEffects } from '@veltra/notifications/priceAlerts/effects'

export const effects: EffectGroups = { 34: priceAlertsEffects }
