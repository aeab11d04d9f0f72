import type { Feature } from '@veltra/navigation/Feature'
import { BasicModalLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const PasscodeCreation = lazyScreen(() => import('./screens/PasscodeCreation').then(m => m.PasscodeCreation))
const SessionBlocked = lazyScreen(() =>
  import('./screens/SessionBlockedScreen').then(m => m.SessionBlockedScreen),
)
const SignIn = lazyScreen(() => import('./screens/SignInScreen').then(m => m.SignInScreen))
const VerifyDevice = lazyScreen(() => import('./screens/VerifyDevice').then(m => m.VerifyDevice))
const SignInForgotPassword = lazyScreen(() =>
  import('./screens/SignInForgotPassword').then(m => m.SignInForgotPassword),
)
const SignInForgotUsername = lazyScreen(() =>
  import('./screens/SignInForgotUsername').then(m => m.SignInForgotUsername),
)
const ForgotPasswordSuccess = lazyScreen(() =>
  import('./screens/recoverySuccess').then(m => m.ForgotPasswordSuccess),
)
const ForgotUsernameSuccess = lazyScreen(() =>
  import('./screens/recoverySuccess').then(m => m.ForgotUsernameSuccess),
)
const CreateNewPassword = lazyScreen(() =>
  import('./screens/CreateNewPasswordAuth').then(m => m.CreateNewPasswordAuth),
)
const CreateNewPasswordSuccess = lazyScreen(() =>
  import('./screens/CreateNewPasswordSuccess').then(m => m.CreateNewPasswordSuccess),
)
const ResetPasswordErrorPanel = lazyScreen(() =>
  import('./screens/ResetPasswordErrorPanel').then(m => m.ResetPasswordErrorPanel),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  login: [
    // A swipe would leave the question open.
    [Routes.CreatePasscode, PasscodeCreation, { gestureEnabled: false }],
    [Routes.SessionBlocked, SessionBlocked, BasicModalLayout],
  ],
  signIn: [
    // A swipe would take the whole way into the app along, with what has been typed.
    [Routes.SignIn, SignIn, { gestureEnabled: false }],
    [Routes.SignInForgotPassword, SignInForgotPassword],
    [Routes.SignInForgotPasswordSuccess, ForgotPasswordSuccess],
    [Routes.SignInForgotUsername, SignInForgotUsername],
    [Routes.SignInForgotUsernameSuccess, ForgotUsernameSuccess],
    [Routes.CreateNewPassword, CreateNewPassword],
    [Routes.CreateNewPasswordSuccess, CreateNewPasswordSuccess],
    [Routes.VerifyDevice, VerifyDevice],
    [Routes.ResetPasswordErrorPanel, ResetPasswordErrorPanel, PanelLayout],
  ],
}
