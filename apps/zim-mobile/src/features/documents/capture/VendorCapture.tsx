import type { ComponentType, ReactNode } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { useParams } from '@veltra/navigation/useParams'
import type { SmartDocumentCaptureProps } from '@veltra/onboarding/document-library/vendor/makeSmartDocumentCapture'
import { DOCUMENT_CODE_MAP, DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { useLeaveVerification } from '@veltra/onboarding/useLeaveVerification'
import { OnboardingSelectIdTypeView, OnboardingSelectProofOfResidenceTypeView } from '../choice/views'
import { useDocumentUpload } from '../upload/useDocumentUpload'
import { showCaptureFailure } from './showCaptureFailure'

const Loading = () => (
  <Screen>
    <Layout flex align="center" justify="center">
      <LoadingSpinner isLarge />
    </Layout>
  </Screen>
)

/** Vendors recognize a document by themselves. */
const ANY_SUB_TYPE = 89

const CHOICES: Partial<Record<DocumentType, ReactNode>> = {
  [DocumentType.Identity]: <OnboardingSelectIdTypeView />,
  [DocumentType.Residence]: <OnboardingSelectProofOfResidenceTypeView />,
}

interface VendorCaptureProps {
  capture: ComponentType<SmartDocumentCaptureProps>
  /** The app's own camera. */
  children: ReactNode
}

/** Leaves the pictures to a vendor. The app's own camera has to know first what it will see, and whether that has a back. */
export const VendorCapture = ({ capture: Capture, children }: VendorCaptureProps) => {
  const { documentType, documentSubType } = useParams<'OnboardingUploadDocument'>()
  const { uploadDocument } = useDocumentUpload({ documentType, documentSubType })
  const leave = useLeaveVerification()
  const choice = documentSubType === ANY_SUB_TYPE ? CHOICES[documentType] : undefined

  const cancel = () => {
    trackEvent('Onboarding - Abandon Verification: Exit Now', {
      currentScreen: 'OnboardingUploadDocumentView',
    })
    leave()
  }
  const fail = () => {
    leave()
    showCaptureFailure()
  }
  return (
    <Capture
      documentType={DOCUMENT_CODE_MAP[documentType]}
      FallbackCapture={() => choice ?? children}
      views={{ LoadingDefaultView: Loading, BackgroundView: Loading }}
      onComplete={({ inquiryId }) => void uploadDocument({ flowId: inquiryId })}
      onCancel={cancel}
      onError={fail}
      onInitError={fail}
    />
  )
}
