import { createAction } from '@veltra/framework/createAction'
import type { Selector } from '@veltra/framework/state'

export const getDocuments = createAction('ONBOARDING/VERIFICATION/GET_DOCUMENTS')
export const loadDocuments = createAction('ONBOARDING/VERIFICATION/LOAD_DOCUMENTS')
export const tier3VerificationSuccessful = createAction(
  'ONBOARDING/VERIFICATION/TIER_3_VERIFICATION_SUCCESSFUL',
)

export interface KycFlow {
  readonly id: string
  readonly modality: string
}

// Verification starts with an account, and nobody can sign in yet.

/** Whether account and documents may have changed while the user was away, verifying elsewhere. */
export const shouldLoadDocumentsOnAppStateChangeSelector: Selector<boolean> = () => false
export const kycFlowLoadedSelector: Selector<boolean> = () => false
export const highPriorityRemediationFlowSelector: Selector<KycFlow | null> = () => null
export const nonDismissedLegalFlowSelector: Selector<KycFlow | null> = () => null
export const nonDismissedRemediationFlowSelector: Selector<KycFlow | null> = () => null
export const kycFlowReadySelector: Selector<boolean> = () => false
export const isFullyVerifiedSelector: Selector<boolean> = () => false

/** Whether the user is left alone with this flow when the app opens. */
export const shouldIgnoreFlowOnOpen = (_hasSettingsLock: boolean, flow: KycFlow | null) => flow === null
