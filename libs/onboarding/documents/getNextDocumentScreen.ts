import type { RootState } from '@veltra/framework/state'
import {
  shouldUseSmartDocumentCaptureSelector,
  verificationDocumentsSelector,
} from '../state/documentSelectors'
import { hasBlockingVerificationRemediationFlowSelector } from '../state/kycFlowSelectors'
import type { DocumentCode } from './documentTypes'
import { getNextVerificationDocumentScreen } from './getNextVerificationDocumentScreen'

/** Where the next missing document is handed in; null when none is missing, or nobody knows yet. */
export const getNextDocumentScreen = (
  state: RootState,
  /** Has just been handed in. */
  current?: DocumentCode,
) => {
  const documents = verificationDocumentsSelector(state)
  return (
    documents &&
    getNextVerificationDocumentScreen(
      documents,
      shouldUseSmartDocumentCaptureSelector(state),
      hasBlockingVerificationRemediationFlowSelector(state),
      current,
    )
  )
}
