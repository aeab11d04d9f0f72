import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { DocumentItemView, type DocumentItemViewProps } from './DocumentItemView'

const SCREENS = {
  [DocumentType.Identity]: { screen: 'OnboardingSelectIdType', name: 'ID document' },
  [DocumentType.Residence]: {
    screen: 'OnboardingSelectProofOfResidenceType',
    name: 'Proof of residence document',
  },
  [DocumentType.IDVerification]: { screen: 'OnboardingFacePhoto', name: 'Selfie' },
} as const

/** A document that was handed in, and the way to do it again when it was refused. */
export const DocumentItem = (props: Omit<DocumentItemViewProps, 'onResubmit'>) => {
  const { navigate } = useNavigation()
  const { screen, name } = SCREENS[props.documentTypeKey]
  const resubmit = () => {
    trackEvent('Onboarding - Document Review Failure: Resubmit Document', { failedDocument: name })
    navigate(Routes.Onboarding, { screen })
  }
  return <DocumentItemView {...props} onResubmit={resubmit} />
}
