import type { EffectGroups } from '@veltra/navigation/Feature'
import { authEffects } from './startEffects'

export const effects: EffectGroups = { 41: authEffects }
