import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { takeNextStep } from '@veltra/navigation/nextStep'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { isAndroid } from '@veltra/platform/os'
import { usePickDocument } from '../pick/usePickDocument'
import { useSelectImageFromGallery } from '../pick/useSelectImageFromGallery'
import { PanelImages } from './PanelImages'
import { PanelWrapper } from './PanelWrapper'

export const OnboardingIDPictureRequirementsPanel = () => {
  const { navigate } = useNavigation()
  const document = useParams<'OnboardingIDPictureRequirementsPanel'>()
  const takePhoto = () => {
    trackEvent('Onboarding - ID guidelines: Take a photo')
    navigate('OnboardingUploadDocument', document)
  }
  return (
    <PanelWrapper route="OnboardingIDPictureRequirementsPanel" onPrimaryButtonPress={takePhoto}>
      <PanelImages
        subject="card"
        flaws={['BLURRED', 'EXPIRED', 'BLACK_AND_WHITE', 'CROPPED']}
        labels="ONBOARDING.IDPICTURE_REQUIREMENTS_PANEL.IMAGE_LABELS"
      />
    </PanelWrapper>
  )
}

/** The code of a picture of the user. */
const SELFIE = 89

export const OnboardingPhotoFaceRequirementsPanel = () => {
  const { navigate } = useNavigation()
  const takePhoto = () => {
    trackEvent('Onboarding - Face photo guidelines Take a photo')
    navigate('OnboardingUploadDocument', {
      documentType: DocumentType.IDVerification,
      documentSubType: SELFIE,
    })
  }
  return (
    <PanelWrapper route="OnboardingPhotoFaceRequirementsPanel" onPrimaryButtonPress={takePhoto}>
      <PanelImages
        subject="face"
        flaws={['BLURRED', 'APPROVED']}
        labels="ONBOARDING.PHOTO_FACE_REQUIREMENTS_PANEL.IMAGE_LABELS"
      />
    </PanelWrapper>
  )
}

const RESIDENCE = 'ONBOARDING.PROOF_OF_RESIDENCE_PICTURE_REQUIREMENTS_PANEL'

/** A proof of residence may be a file as well. On iOS photos lie apart from files. */
export const OnboardingProofOfResidencePictureRequirementsPanel = () => {
  const { navigate } = useNavigation()
  const document = useParams<'OnboardingProofOfResidencePictureRequirementsPanel'>()
  const { pickDocument } = usePickDocument()
  const { selectImage } = useSelectImageFromGallery()

  const takePhoto = () => {
    trackEvent('Onboarding - Preparing document: Take a Photo')
    navigate('OnboardingUploadDocument', document)
  }
  const chooseFile = async () => {
    trackEvent('Onboarding - Preparing document: Upload from Files')
    const file = await pickDocument()
    if (!file) return
    const { documentType: documentTypeKey, documentSubType: documentSubTypeKey } = document
    const params = { documentTypeKey, documentSubTypeKey, fileName: file.name, fileUri: file.uri }
    // The panel has closed for the choice.
    takeNextStep(() => navigate('OnboardingConfirmFileUploadPanel', params))
  }
  const choosePhoto = async () => {
    trackEvent('Onboarding - Preparing document: Upload from Gallery')
    const photo = await selectImage()
    if (!photo) return
    takeNextStep(() => navigate('OnboardingUploadDocument', { ...document, galleryPhotoUri: photo.uri }))
  }
  return (
    <PanelWrapper
      route="OnboardingProofOfResidencePictureRequirementsPanel"
      onPrimaryButtonPress={takePhoto}
      secondaryButtonText={isAndroid ? undefined : `${RESIDENCE}.UPLOAD_FROM_GALLERY_BUTTON`}
      onSecondaryButtonPress={() => void choosePhoto()}
      thirdButtonText={`${RESIDENCE}.UPLOAD_FILES_BUTTON`}
      onThirdButtonPress={() => void chooseFile()}
    >
      <PanelImages
        subject="page"
        flaws={['BLURRED', 'CROPPED', 'UNMATCHED_ADDRESS', 'OLDER']}
        labels={`${RESIDENCE}.IMAGE_LABELS`}
      />
    </PanelWrapper>
  )
}
