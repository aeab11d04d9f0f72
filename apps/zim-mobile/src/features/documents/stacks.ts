import type { Feature } from '@veltra/navigation/Feature'
import { OverAllLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import '@veltra/onboarding/routes'

/** They follow each other so closely that one load brings them all. */
const load = () => import('./views')
const step = <Name extends keyof Awaited<ReturnType<typeof load>>>(name: Name) =>
  lazyScreen(() => load().then(views => views[name]))

const NoSwipe = { gestureEnabled: false }

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  verification: [
    [
      'OnboardingSelectIdType',
      step('OnboardingSelectIdTypeView'),
      { ...NoSwipe, animationTypeForReplace: 'push' },
    ],
    ['OnboardingSelectProofOfResidenceType', step('OnboardingSelectProofOfResidenceTypeView'), NoSwipe],
    ['OnboardingFacePhoto', step('OnboardingFacePhotoView'), NoSwipe],
    [
      'OnboardingUploadDocument',
      step('OnboardingUploadDocumentView'),
      { orientation: 'portrait', animation: 'slide_from_bottom' },
    ],
    ['OnboardingIDPictureRequirementsPanel', step('OnboardingIDPictureRequirementsPanel'), PanelLayout],
    [
      'OnboardingProofOfResidencePictureRequirementsPanel',
      step('OnboardingProofOfResidencePictureRequirementsPanel'),
      PanelLayout,
    ],
    ['OnboardingPhotoFaceRequirementsPanel', step('OnboardingPhotoFaceRequirementsPanel'), PanelLayout],
    ['OnboardingConfirmFileUploadPanel', step('OnboardingConfirmFileUploadPanel'), PanelLayout],
  ],
  root: [
    [
      Routes.AccountVerifyingPanel,
      lazyScreen(() => import('./review/AccountVerifyingPanel').then(m => m.AccountVerifyingPanel)),
      PanelLayout,
    ],
    [Routes.AccountUploadingDocumentsSuccess, step('AccountUploadingDocumentsSuccess'), OverAllLayout],
  ],
}
