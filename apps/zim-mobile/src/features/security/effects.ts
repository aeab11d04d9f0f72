import { securityEffects } from '@veltra/security/state/effects'

export const effects = securityEffects
