import type { EffectGroups } from '@veltra/navigation/Feature'
import { trackingEffects } from './state/trackingEffects'

export const effects: EffectGroups = { 17: trackingEffects }
