import { setOnboardingConfig, type OnboardingConfiguration } from '@veltra/onboarding/configuration'
import { getAppCountry } from '@veltra/platform/locale'

/** Sets the onboarding up for this app. */
export const initOnboardingConfig = (overrides: Partial<OnboardingConfiguration> = {}) =>
  setOnboardingConfig({
    defaultCountry: getAppCountry(),
    emailSuffixSuggestionsList: [
      '@gmail.com',
      '@hotmail.com',
      '@yahoo.com',
      '@outlook.com',
      '@icloud.com',
      '@proton.me',
    ],
    canActivationCodeExpire: true,
    expressVerificationEnabled: false,
    checkExpressVerificationStatusDelay: 0,
    ssnPartialTitleKey: 'ONBOARDING.SSN.TITLE_PARTIAL',
    facePhotoVerificationEnabled: true,
    isPictureRequirementPanelsEnabled: true,
    disableGalleryUploads: true,
    appScheme: 'veltra-zim',
    ...overrides,
  })
