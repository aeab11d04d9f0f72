import { trackingEffects } from './state/trackingEffects'

export const effects = trackingEffects
