import { fundingEffects } from '@veltra/funding/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'

export const effects: EffectGroups = { 2: fundingEffects }
