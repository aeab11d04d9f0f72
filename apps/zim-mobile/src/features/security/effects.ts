import type { EffectGroups } from '@veltra/navigation/Feature'
import { securityEffects } from '@veltra/security/state/effects'

export const effects: EffectGroups = { 9: securityEffects }
