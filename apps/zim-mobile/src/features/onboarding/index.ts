import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Effect } from '@veltra/framework/effects'

export { onboardingFlags } from './flags'
export { onboardingRootScreens } from './rootScreens'

export const ftueEffects: readonly Effect[] = []

export const FTUEPanel = placeToCome('Get started')
export const VerificationDeeplinkView = placeToCome('Verification')
