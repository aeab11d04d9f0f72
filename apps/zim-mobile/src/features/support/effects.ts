import { supportEffects } from './state/support.effects'

export const effects = supportEffects
