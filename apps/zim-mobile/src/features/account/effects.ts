import { accountPreferencesEffects } from './preferences/effects'

export const effects = accountPreferencesEffects
