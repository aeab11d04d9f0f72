import { earnEffects } from '@veltra/earn/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'

export const effects: EffectGroups = { 30: earnEffects }
