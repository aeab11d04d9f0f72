/** The roads of the onboarding, each with a progress of its own. */
export type ProgressSection =
  'CREATE_ACCOUNT' | 'VERIFICATION_TIER_2' | 'VERIFICATION_TIER_3' | 'ACCOUNT_CLOSURE'

const sectionsOf = (sections: Partial<Record<ProgressSection, readonly string[]>>) =>
  Object.fromEntries(
    Object.entries(sections).flatMap(([section, routes]) =>
      routes.map(route => [route, section as ProgressSection]),
    ),
  ) as Readonly<Partial<Record<string, ProgressSection>>>

export const ONBOARDING_SIGN_UP_SCREEN_SECTION = sectionsOf({
  CREATE_ACCOUNT: [
    'OnboardingEmail',
    'OnboardingUsername',
    'OnboardingPassword',
    'OnboardingNotificationOptIn',
    'OnboardingCountry',
    'OnboardingRegion',
    'OnboardingVerifyEmail',
    'OnboardingAccountActivationTipsPanel',
  ],
})

export const ONBOARDING_SCREEN_SECTION = sectionsOf({
  VERIFICATION_TIER_2: [
    'OnboardingPhoneNumber',
    'OnboardingName',
    'OnboardingSSN',
    'OnboardingDateOfBirth',
    'OnboardingOccupation',
    'OnboardingAddress',
    'OnboardingEditCountry',
    'OnboardingEditRegion',
    'OnboardingExpressVerifying',
    'OnboardingLegalAgreements',
    'OnboardingKycFlowReview',
    'OnboardingKycFlow',
    'OnboardingKycSubmitSuccess',
    'OnboardingKycSubmitError',
    'OnboardingKycSubmitProcessing',
    'OnboardingKycStartQuestionnaire',
    'OnboardingRiskWarning',
    'OnboardingKycConfirm',
    'OnboardingKycSubmitCategoryError',
    'OnboardingContactCE',
  ],
  VERIFICATION_TIER_3: [
    'OnboardingIDPictureRequirementsPanel',
    'OnboardingConfirmFileUploadPanel',
    'OnboardingProofOfResidencePictureRequirementsPanel',
    'OnboardingPhotoFaceRequirementsPanel',
    'OnboardingSelectIdType',
    'OnboardingSelectProofOfResidenceType',
    'OnboardingFacePhoto',
    'OnboardingUploadDocument',
  ],
  ACCOUNT_CLOSURE: ['AccountClosureReason', 'AccountClosureConfirmation'],
})
