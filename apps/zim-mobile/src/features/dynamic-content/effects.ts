import type { EffectGroups } from '@veltra/navigation/Feature'
import { dynamicContentEffects } from './state/acknowledgements.effects'

export const effects: EffectGroups = { 42: dynamicContentEffects }
