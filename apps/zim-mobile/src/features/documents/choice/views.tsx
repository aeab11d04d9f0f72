import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { DocumentTypeList } from './DocumentTypeList'
import { Refusal } from './Refusal'
import { useDocuments } from './useDocuments'

const ID_TYPES = { NATIONAL_ID: 13, PASSPORT: 11, DRIVERS_LICENSE: 12 }
const RESIDENCE_TYPES = { UTILITY_BILL: 31, BANK_STATEMENT: 32, CC_STATEMENT: 33, RESIDENCE_CERTIFICATE: 34 }

export const OnboardingSelectIdTypeView = () => (
  <DocumentTypeList
    route="OnboardingSelectIdType"
    documentType={DocumentType.Identity}
    subTypes={ID_TYPES}
    requirements="OnboardingIDPictureRequirementsPanel"
    event="Onboarding - Identification Document: Choice from list"
  />
)

export const OnboardingSelectProofOfResidenceTypeView = () => (
  <DocumentTypeList
    route="OnboardingSelectProofOfResidenceType"
    documentType={DocumentType.Residence}
    subTypes={RESIDENCE_TYPES}
    requirements="OnboardingProofOfResidencePictureRequirementsPanel"
    event="Onboarding - Proof of Residence: Choice from list"
  />
)

/** Says why a picture of the user comes last. */
export const OnboardingFacePhotoView = () => {
  const { navigate } = useNavigation()
  useDocuments()
  const goOn = () => {
    trackEvent('Onboarding - US Face photo: Take a photo')
    navigate('OnboardingPhotoFaceRequirementsPanel')
  }
  return (
    <ScreenWrapper route="OnboardingFacePhoto" noBack onPrimaryButtonPress={goOn}>
      <Refusal documentType={DocumentType.IDVerification} />
    </ScreenWrapper>
  )
}
