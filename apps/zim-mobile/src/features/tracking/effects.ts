export { trackingEffects } from './state/trackingEffects'
