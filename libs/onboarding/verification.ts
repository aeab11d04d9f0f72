import { createAction } from '@veltra/framework/createAction'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import {
  accountProfileFirstLastNameSelector,
  accountProfileLoadedSelector,
  accountSettingsLoadedSelector,
} from '@veltra/user-account/identity'
import { isIntermediateTierSelector, isZimTierSelector } from './tiers'

export const getDocuments = createAction('ONBOARDING/VERIFICATION/GET_DOCUMENTS')
export const isGetDocumentsLoadingSelctor = createLoadingSelector(getDocuments)
export const loadDocuments = createAction('ONBOARDING/VERIFICATION/LOAD_DOCUMENTS')
export const tier3VerificationSuccessful = createAction(
  'ONBOARDING/VERIFICATION/TIER_3_VERIFICATION_SUCCESSFUL',
)

export interface KycFlow {
  readonly id: string
  readonly modality: string
}

/** Whether account and documents may have changed while the user was away, verifying elsewhere. */
export const shouldLoadDocumentsOnAppStateChangeSelector: Selector<boolean> = toCome(
  'Verification outside the app',
  () => false,
)
export const kycFlowLoadedSelector: Selector<boolean> = toCome(
  'The verification that is due, loaded',
  () => false,
)
export const highPriorityRemediationFlowSelector: Selector<KycFlow | null> = toCome(
  'Questions that cannot wait',
  () => null,
)
export const nonDismissedLegalFlowSelector: Selector<KycFlow | null> = toCome(
  'Terms that the user has to accept',
  () => null,
)
export const nonDismissedRemediationFlowSelector: Selector<KycFlow | null> = toCome(
  'Questions that the user has to answer',
  () => null,
)
export const kycFlowReadySelector: Selector<boolean> = toCome(
  'The verification that is due, ready to show',
  () => false,
)
export const isFullyVerifiedSelector: Selector<boolean> = toCome(
  'Whether the user is fully verified',
  () => false,
)

/** Whether the user is left alone with this flow when the app opens. */
export const shouldIgnoreFlowOnOpen = toCome(
  'Which questions wait while settings are locked',
  (_hasSettingsLock: boolean, flow: KycFlow | null) => flow === null,
)

/** What tells how far the user is verified is still being loaded. */
export const isVerificationStatusNotLoadedSelector: Selector<boolean> = toCome(
  'How far the user is verified, loading',
  () => false,
)

export type VerificationStatus =
  'notLoaded' | 'verified' | 'pending' | 'notStarted' | 'failed' | 'actionRequired'

export const verificationStatusSelector: Selector<VerificationStatus> = toCome(
  'How far the user is verified, by documents and answers too',
  state => {
    if (!accountProfileLoadedSelector(state) || !accountSettingsLoadedSelector(state)) return 'notLoaded'
    if (isIntermediateTierSelector(state) || isZimTierSelector(state)) return 'verified'
    return accountProfileFirstLastNameSelector(state) ? 'actionRequired' : 'notStarted'
  },
)
/** Whether margin has to wait until the user is verified. */
export const showMarginVerificationBannerSelector: Selector<boolean> = toCome(
  'Margin that waits for a verification',
  () => false,
)
