import { useStore } from 'react-redux'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { config } from '@veltra/onboarding/configuration'
import { DOCUMENT_CODE_MAP, type DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { getNextVerificationDocumentScreen } from '@veltra/onboarding/documents/getNextVerificationDocumentScreen'
import { showOutcome } from '@veltra/onboarding/showOutcome'
import { shouldUseSmartDocumentCaptureSelector } from '@veltra/onboarding/state/documentSelectors'
import { hasBlockingVerificationRemediationFlowSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import * as actions from '@veltra/onboarding/state/verificationActions'

/** Leads from a document that has arrived to the next one, or to thanks for the last. Nothing leads back to what was sent. */
export const useLeadOn = (documentType: DocumentType) => {
  const { dispatch, getState } = useStore<RootState>()
  const { resetTo } = useNavigation()
  const whenInFront = useWhenInFront()

  return async (documents: DocumentsRecord, checkSession: () => void) => {
    dispatch(actions.setDocuments(documents))
    const state = getState()
    const next = getNextVerificationDocumentScreen(
      documents,
      shouldUseSmartDocumentCaptureSelector(state),
      hasBlockingVerificationRemediationFlowSelector(state),
      DOCUMENT_CODE_MAP[documentType],
    )
    if (!next) {
      dispatch(actions.documentUploadComplete())
      dispatch(actions.setUserHasSeenVerificationFailedToast({ userHasSeenVerificationFailedToast: false }))
    }
    if (!(await whenInFront())) return
    checkSession()
    if (next) resetTo(next.screen, next.params as never)
    else showOutcome(config.verifyingScreen)
  }
}
