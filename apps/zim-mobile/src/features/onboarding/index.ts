import { placeToCome } from '@veltra/common-components/placeToCome'

export { onboardingFlags } from './flags'
export { onboardingRootScreens } from './rootScreens'

export const FTUEPanel = placeToCome('Get started')
export const VerificationDeeplinkView = placeToCome('Verification')
