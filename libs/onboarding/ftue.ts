import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { accountCreatedDateSelector } from './state/accountSelectors'

/** What the app suggests next to who hasn't got started. */
export type FtueStep =
  | 'createAccount'
  | 'activateAccount'
  | 'verifyAccount'
  | 'verificationPending'
  | 'verificationFailed'
  | 'onboardingDocumentsRemediation'
  | 'onboardingIdentityRemediation'
  | 'onboardingQuestionnaire'
  | 'fundAccount'
  | 'makeTrade'
  | 'resumeVerification'

/** Null when there is none, and while it is being worked out. */
export const ftueStepSelector: Selector<FtueStep | null> = toCome(
  'The next step of who has signed in',
  state => {
    if (isAuthenticatedSelector(state)) return null
    return accountCreatedDateSelector(state) ? 'activateAccount' : 'createAccount'
  },
)
