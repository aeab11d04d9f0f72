import { useSelector } from 'react-redux'
import { getNextVerificationDocumentScreen } from '@veltra/onboarding/documents/getNextVerificationDocumentScreen'
import {
  shouldUseSmartDocumentCaptureSelector,
  verificationDocumentsSelector,
} from '@veltra/onboarding/state/documentSelectors'
import { hasBlockingVerificationRemediationFlowSelector } from '@veltra/onboarding/state/kycFlowSelectors'

/** Where the next missing document is handed in; null when none is missing or the documents aren't known yet. */
export const useNextDocumentScreen = () => {
  const documents = useSelector(verificationDocumentsSelector)
  const shouldUseSmartDocumentCapture = useSelector(shouldUseSmartDocumentCaptureSelector)
  const isBlocked = useSelector(hasBlockingVerificationRemediationFlowSelector)
  return documents && getNextVerificationDocumentScreen(documents, shouldUseSmartDocumentCapture, isBlocked)
}
