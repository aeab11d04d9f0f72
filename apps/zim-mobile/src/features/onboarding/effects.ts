import { ftueEffects } from './state/firstSteps.effects'

export const effects = ftueEffects
