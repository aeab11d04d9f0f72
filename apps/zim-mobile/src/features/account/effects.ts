import type { EffectGroups } from '@veltra/navigation/Feature'
import { accountPreferencesEffects } from './preferences/effects'

export const effects: EffectGroups = {
  14: accountPreferencesEffects,
}
