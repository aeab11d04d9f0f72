import { placeToCome } from '@veltra/common-components/placeToCome'

export { onboardingFlags } from '@veltra/app-shared/flags/tables/onboarding'
export { onboardingRootScreens } from './rootScreens'

export const FTUEPanel = placeToCome('Get started')
export const VerificationDeeplinkView = placeToCome('Verification')
