import { dynamicContentEffects } from './state/acknowledgements.effects'

export const effects = dynamicContentEffects
