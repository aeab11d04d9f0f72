import type { EffectGroups } from '@veltra/navigation/Feature'
import { ftueEffects } from './state/firstSteps.effects'

export const effects: EffectGroups = { 48: ftueEffects }
