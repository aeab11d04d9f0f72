import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, OverAllLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const FTUEPanel = lazyScreen(() => import('./screens/FTUEPanel').then(m => m.FTUEPanel))

const AccountClosure = createStack('AccountClosure', [
  ['AccountClosureReason', placeToCome('Close your account')],
])

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  signUp: [
    ['OnboardingEmail', placeToCome('Create an account')],
    ['OnboardingVerifyEmail', placeToCome('Verify your e-mail')],
  ],
  verification: [
    ['OnboardingPhoneNumber', placeToCome('Verify yourself')],
    ['AccountClosure', AccountClosure],
  ],
  modal: [
    [Routes.FTUEPanel, FTUEPanel, PanelLayout],
    [Routes.VerificationDeeplinkingView, placeToCome('Verification'), OverAllLayout],
  ],
  root: [
    [Routes.AccountVerifyingPanel, placeToCome('Verifying your account'), PanelLayout],
    [Routes.AccountUploadingDocumentsSuccess, placeToCome('Documents received'), FullScreenLayout],
    [Routes.DropdownOptionsPanel, placeToCome('Options'), FullScreenLayout],
    [Routes.DepositAdditionalVerificationPanel, placeToCome('Verify to deposit'), PanelLayout],
    [Routes.WithdrawalAdditionalVerificationPanel, placeToCome('Verify to withdraw'), PanelLayout],
    [Routes.PlaidAdditionalVerificationPanel, placeToCome('Verify your bank'), PanelLayout],
    [Routes.SubmitCanadaClientCertification, placeToCome('Client certification'), FullScreenLayout],
    [Routes.CanadaClientCertificationDescriptionPanel, placeToCome('Client certification'), PanelLayout],
    [Routes.ConfirmCanadaClientCertificationPanel, placeToCome('Client certification'), PanelLayout],
    ['ExpressVerificationSuccess', placeToCome('Verified'), FullScreenLayout],
    ['ExpressVerificationFailed', placeToCome('Not verified'), FullScreenLayout],
  ],
}
