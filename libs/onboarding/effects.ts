import type { Effect } from '@veltra/framework/effects'
import { documentEffects } from './documents/effects'
import { flowsEffects } from './kyc/flows.effects'
import { createSubmissionEffect } from './kyc/submission.effects'
import { signUpEffects } from './signUp/effects'
import { createTierTableEffect } from './state/tierTable.effects'
import { createVerificationEffects } from './state/verification.effects'

export const onboardingEffects: readonly Effect[] = [
  ...signUpEffects,
  createTierTableEffect(),
  ...createVerificationEffects(),
  ...documentEffects,
  ...flowsEffects,
  createSubmissionEffect(),
]
