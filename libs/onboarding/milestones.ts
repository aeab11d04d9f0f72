import { createAction } from '@veltra/framework/createAction'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

export const accountCreationSubmitted = createAction('ONBOARDING/ACCOUNT/CREATION_SUBMITTED')
export const verificationTier2Submitted = createAction(
  'ONBOARDING/VERIFICATION/TIER_2_SUBMITTED',
  (isExpress: boolean) => ({ isExpress }),
)
export const verificationTier2Complete = createAction(
  'ONBOARDING/VERIFICATION/TIER_2_COMPLETE',
  (isExpress: boolean, isStarter: boolean) => ({ isExpress, isStarter }),
)
/** Every document that the verification asks for has been uploaded. */
export const documentUploadComplete = createAction('ONBOARDING/VERIFICATION/UPLOAD_COMPLETE')

/** Whether the account was created on this device. */
export const accountCompleteSelector: Selector<boolean> = toCome('Creating an account', () => false)
/** Null until orders and trades are known. */
export const userHasNotTradedSelector: Selector<boolean | null> = toCome(
  'Whether the user has traded',
  () => null,
)
