import type { EffectGroups } from '@veltra/navigation/Feature'
import { creationEffects } from './state/creation.effects'

export const effects: EffectGroups = { 47: creationEffects }
