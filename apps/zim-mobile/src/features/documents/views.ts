export {
  OnboardingFacePhotoView,
  OnboardingSelectIdTypeView,
  OnboardingSelectProofOfResidenceTypeView,
} from './choice/views'
export { OnboardingUploadDocumentView } from './capture/OnboardingUploadDocumentView'
export { OnboardingConfirmFileUploadPanel } from './panels/OnboardingConfirmFileUploadPanel'
export {
  OnboardingIDPictureRequirementsPanel,
  OnboardingPhotoFaceRequirementsPanel,
  OnboardingProofOfResidencePictureRequirementsPanel,
} from './panels/requirementPanels'
export { AccountUploadingDocumentsSuccess } from './received/AccountUploadingDocumentsSuccess'
