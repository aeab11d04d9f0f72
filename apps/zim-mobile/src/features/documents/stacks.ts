import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import '@veltra/onboarding/routes'

const NoSwipe = { gestureEnabled: false }

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  verification: [
    ['OnboardingSelectIdType', placeToCome('Choose an ID'), { ...NoSwipe, animationTypeForReplace: 'push' }],
    ['OnboardingSelectProofOfResidenceType', placeToCome('Choose a proof of residence'), NoSwipe],
    ['OnboardingFacePhoto', placeToCome('A picture of you'), NoSwipe],
    [
      'OnboardingUploadDocument',
      placeToCome('Take a picture'),
      { orientation: 'portrait', animation: 'slide_from_bottom' },
    ],
    ['OnboardingIDPictureRequirementsPanel', placeToCome('A good picture'), PanelLayout],
    ['OnboardingProofOfResidencePictureRequirementsPanel', placeToCome('A good picture'), PanelLayout],
    ['OnboardingPhotoFaceRequirementsPanel', placeToCome('A good picture'), PanelLayout],
    ['OnboardingConfirmFileUploadPanel', placeToCome('Upload this file?'), PanelLayout],
  ],
  root: [
    [Routes.AccountVerifyingPanel, placeToCome('Verifying your account'), PanelLayout],
    [Routes.AccountUploadingDocumentsSuccess, placeToCome('Documents received'), FullScreenLayout],
  ],
}
