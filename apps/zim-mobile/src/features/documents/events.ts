import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'

type Names = Readonly<Record<DocumentType, string>>

const TAKE: Names = {
  1: 'Onboarding - Take ID Photo: Camera capture',
  2: 'Onboarding - Take Proof of Residence Photo: Camera capture',
  3: 'Onboarding - US Take Face Photo: Camera capture',
}
const UPLOAD: Names = {
  1: 'Onboarding - Review ID Photo: Upload Photo',
  2: 'Onboarding - Review Proof of Residence Photo: Upload Photo',
  3: 'Onboarding - Review US Face Photo: Upload photo',
}
const RETAKE: Names = {
  1: 'Onboarding - Review ID Photo: Retake photo',
  2: 'Onboarding - Review Proof of Residence Photo: Retake photo',
  3: 'Onboarding - Review US Face Photo: Retake photo',
}
const RETRY: Names = {
  1: 'Onboarding - ID Photo: Retry upload after error',
  2: 'Onboarding - Proof of Residence Photo: Retry upload after error',
  3: 'Onboarding - US Face Photo: Retry upload after error',
}
const CANCEL_RETRY: Names = {
  1: 'Onboarding - ID Photo: Cancel retry upload after error',
  2: 'Onboarding - Proof of Residence Photo: Cancel retry upload after error',
  3: 'Onboarding - US Face Photo: Cancel retry upload after error',
}

// What happens to the picture of a document, as the analytics know it.

export const getTakePhotoMixpanelEventName = (type: DocumentType, isBack: boolean) =>
  isBack && type === 1 ? `${TAKE[type]} (Back photo)` : TAKE[type]
export const getUploadPhotoMixpanelEventName = (type: DocumentType) => UPLOAD[type]
export const getRetakePhotoMixpanelEventName = (type: DocumentType) => RETAKE[type]
export const getRetryPhotoUploadMixpanelEventName = (type: DocumentType) => RETRY[type]
export const getCancelRetryPhotoUploadMixpanelEventName = (type: DocumentType) => CANCEL_RETRY[type]
