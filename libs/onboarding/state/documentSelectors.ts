import { createSelector } from 'reselect'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import type { RootState, Selector } from '@veltra/framework/state'
import { accountSettingsSelector } from '@veltra/user-account/identity'
import { config } from '../configuration'
import { getMissingDocuments } from '../documents/getMissingDocuments'
import { getGroupedDocuments } from '../documents/review'
import { smartDocumentCaptureEnabledSelector } from './flagSelectors'
import './onboarding'
import { getDocuments, loadDocuments } from './verificationActions'

/** As the exchange tells them: those that it asks for, and those that it has. */
export const verificationDocumentsSelector = ({ onboarding }: RootState) => onboarding.verification.documents
export const documentsLoadedSelector = ({ onboarding }: RootState) => onboarding.verification.documentsLoaded
/** By tier. */
export const requiredDocumentsSelector = (state: RootState) =>
  verificationDocumentsSelector(state)?.documents_required

const isGetDocumentsRunning = createLoadingSelector(getDocuments)
const isLoadDocumentsRunning = createLoadingSelector(loadDocuments)
export const isGetDocumentsLoadingSelctor: Selector<boolean> = state =>
  isGetDocumentsRunning(state) || isLoadDocumentsRunning(state)

/** The last try to load them came to nothing; another is on its way. */
export const haveDocumentsFailedSelector: Selector<boolean> = state =>
  [getDocuments, loadDocuments].some(load => getLoading(state, load).hasFailed)

export const documentVerificationStatusSelector = createSelector(
  [verificationDocumentsSelector],
  documents => {
    if (!documents) return undefined
    if (documents.documents_uploaded.length === 0) return 'NOT_STARTED'
    return getMissingDocuments(documents).length > 0 ? 'MISSING_DOCUMENTS' : 'COMPLETE'
  },
)

export const hasInvalidDocumentsSelector = createSelector([verificationDocumentsSelector], documents =>
  getGroupedDocuments(documents?.documents_uploaded ?? []).some(({ status }) => status === 'INVALID'),
)

/** The exchange wants to know who the user is. */
export const accountNeedsIdVerifySelector: Selector<boolean> = state =>
  accountSettingsSelector(state)?.verification_flags?.need_id_verify ?? false

export const userHasSeenVerificationFailedToastSelector = ({ onboarding }: RootState) =>
  onboarding.verification.userHasSeenVerificationFailedToast

/** Whether a vendor takes the pictures, which then need no types and no rules of their own. */
export const shouldUseSmartDocumentCaptureSelector: Selector<boolean> = state =>
  !!config.smartDocumentCapture && smartDocumentCaptureEnabledSelector(state)
