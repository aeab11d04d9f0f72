import type { EffectGroups } from '@veltra/navigation/Feature'
import { futuresStatusEffects } from './state/status.effects'

export const effects: EffectGroups = { 24: futuresStatusEffects }
