import { creationEffects } from './state/creation.effects'

export const effects = creationEffects
