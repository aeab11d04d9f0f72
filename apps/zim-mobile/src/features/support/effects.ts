import type { EffectGroups } from '@veltra/navigation/Feature'
import { supportEffects } from './state/support.effects'

export const effects: EffectGroups = { 46: supportEffects }
