import { securityEffects } from '@veltra/authentication/security/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'

export const effects: EffectGroups = { 9: securityEffects }
