import { useStore } from 'react-redux'
import { of } from 'rxjs'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { whenSettled } from '@veltra/api/whenSettled'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { config } from '@veltra/onboarding/configuration'
import { DOCUMENT_CODE_MAP, type DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { getNextDocumentScreen } from '@veltra/onboarding/documents/getNextDocumentScreen'
import { showOutcome } from '@veltra/onboarding/showOutcome'
import * as actions from '@veltra/onboarding/state/verificationActions'

/** Leads from a document that has arrived to the next one, or to thanks for the last. Nothing leads back to what was sent. */
export const useLeadOn = (documentType: DocumentType) => {
  const { dispatch, getState } = useStore<RootState>()
  const { resetTo } = useNavigation()
  const whenInFront = useWhenInFront()

  return async (documents: DocumentsRecord, checkSession: () => void) => {
    dispatch(actions.setDocuments(documents))
    const next = getNextDocumentScreen(getState(), DOCUMENT_CODE_MAP[documentType])
    if (next) {
      // The list may still lack the new document, and who leaves now would be asked for it again later.
      of(actions.getDocuments()).pipe(whenSettled()).subscribe(dispatch)
    } else {
      dispatch(actions.documentUploadComplete())
      dispatch(actions.setUserHasSeenVerificationFailedToast({ userHasSeenVerificationFailedToast: false }))
    }
    if (!(await whenInFront())) return
    checkSession()
    if (next) resetTo(next.screen, next.params as never)
    else showOutcome(config.verifyingScreen)
  }
}
