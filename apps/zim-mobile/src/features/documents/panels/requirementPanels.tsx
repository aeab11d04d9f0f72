import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { navigationService } from '@veltra/navigation/navigationService'
import { useParams } from '@veltra/navigation/useParams'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { isAndroid } from '@veltra/platform/os'
import { usePickDocument } from '../pick/usePickDocument'
import { useSelectImageFromGallery } from '../pick/useSelectImageFromGallery'
import { PanelImages } from './PanelImages'
import { PanelWrapper } from './PanelWrapper'

export const OnboardingIDPictureRequirementsPanel = () => {
  const document = useParams<'OnboardingIDPictureRequirementsPanel'>()
  const takePhoto = () => {
    trackEvent('Onboarding - ID guidelines: Take a photo')
    navigationService.navigate('OnboardingUploadDocument', document)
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
  const takePhoto = () => {
    trackEvent('Onboarding - Face photo guidelines Take a photo')
    navigationService.navigate('OnboardingUploadDocument', {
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
  const document = useParams<'OnboardingProofOfResidencePictureRequirementsPanel'>()
  const { pickDocument } = usePickDocument()
  const { selectImage } = useSelectImageFromGallery()

  const takePhoto = () => {
    trackEvent('Onboarding - Preparing document: Take a Photo')
    navigationService.navigate('OnboardingUploadDocument', document)
  }
  const chooseFile = async () => {
    trackEvent('Onboarding - Preparing document: Upload from Files')
    const file = await pickDocument()
    if (!file) return
    const { documentType: documentTypeKey, documentSubType: documentSubTypeKey } = document
    const params = { documentTypeKey, documentSubTypeKey, fileName: file.name, fileUri: file.uri }
    navigationService.navigate('OnboardingConfirmFileUploadPanel', params)
  }
  const choosePhoto = async () => {
    trackEvent('Onboarding - Preparing document: Upload from Gallery')
    const photo = await selectImage()
    if (photo)
      navigationService.navigate('OnboardingUploadDocument', { ...document, galleryPhotoUri: photo.uri })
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
