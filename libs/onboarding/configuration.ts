import type { ComponentType } from 'react'
import type { ParamsOf, RouteName } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import type { SmartDocumentCaptureProps } from './document-library/vendor/makeSmartDocumentCapture'
import type { AppKey } from '@veltra/support/openStore'

/** A screen that opens without parameters. */
type PlainRoute = {
  [Name in RouteName]: undefined extends ParamsOf<Name> ? Name : never
}[RouteName]

/**
 * What the app decides about its onboarding. Components aren't chosen here: what sign-up and verification draw alike lies
 * in this package, and each screen imports it.
 */
export interface OnboardingConfiguration {
  // Where screens lead

  /** Where the user gets who closes sign-up or verification, gives up or is done. */
  homeScreen: PlainRoute
  signInScreen: Routes.Login
  signInScreenParams: { screen: Routes }
  /** Where the user gets whose account is closed. */
  signOutScreen: Routes.Login
  verifiedScreen: PlainRoute
  verifyFailedScreen: PlainRoute
  /** Thanks for the last document that was missing. */
  verifyingScreen: PlainRoute
  /** Opens in place of questions that can't be answered while the settings are locked. */
  globalSettingsLockPanel: PlainRoute

  // Sign-up

  /** Two letters: the country that is chosen until the user chooses another. */
  defaultCountry?: string
  /** Offered after an e-mail address that has no "@" yet. */
  emailSuffixSuggestionsList: readonly string[]
  disableSuggestPassword: boolean
  /** The activation says so once its code is too old. */
  canActivationCodeExpire: boolean

  // Verification

  expressVerificationEnabled: boolean
  /** Milliseconds from the request of a quick verification to the first question how it stands. */
  checkExpressVerificationStatusDelay: number
  /** The key of the title over the last four digits of a social security number. */
  ssnPartialTitleKey?: string
  /** Asks for a picture of the face, otherwise for one more document. */
  facePhotoVerificationEnabled: boolean
  /** Shows what a good picture looks like before one is taken. */
  isPictureRequirementPanelsEnabled: boolean
  /** Pictures come from the camera only. */
  disableGalleryUploads: boolean
  /** Takes the pictures in place of the app's own camera. */
  smartDocumentCapture?: ComponentType<SmartDocumentCaptureProps>
  /** The app that links in questionnaires open. */
  appScheme?: AppKey
}

/** Read it while a screen draws or an action runs, and keep no copy: a change holds from then on. */
export const config: Readonly<OnboardingConfiguration> = {
  homeScreen: Routes.Root,
  signInScreen: Routes.Login,
  signInScreenParams: { screen: Routes.AuthUsernamePasswordSignIn },
  signOutScreen: Routes.Login,
  verifiedScreen: 'ExpressVerificationSuccess',
  verifyFailedScreen: 'ExpressVerificationFailed',
  verifyingScreen: Routes.AccountUploadingDocumentsSuccess,
  globalSettingsLockPanel: Routes.GlsBlockInfoPanel,
  emailSuffixSuggestionsList: [],
  disableSuggestPassword: false,
  canActivationCodeExpire: false,
  expressVerificationEnabled: true,
  checkExpressVerificationStatusDelay: 5000,
  facePhotoVerificationEnabled: false,
  isPictureRequirementPanelsEnabled: false,
  disableGalleryUploads: false,
}

/** Changes what is given, and leaves the rest as it is. */
export const setOnboardingConfig = (changes: Partial<OnboardingConfiguration>) =>
  void Object.assign(config, changes)
