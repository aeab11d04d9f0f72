import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'
import { lazyScreen } from '@veltra/navigation/lazyScreen'

export { authFlags } from '@veltra/app-shared/flags/tables/auth'
export { RiskFlow, useTelemetrics } from './hooks/useTelemetrics'
export * from '@veltra/authentication/signOut'
export * from '@veltra/authentication/zimAuth'

export const DevicesReducer = emptySliceReducer

export const WelcomeScreen = placeToCome('Welcome')
export const PasscodeCreation = placeToCome('Create a passcode')
export const SessionBlocked = lazyScreen(() =>
  import('./screens/SessionBlockedScreen').then(m => m.SessionBlockedScreen),
)
export const SignIn = placeToCome('Sign in')
export const SignInForgotPassword = placeToCome('Forgotten password')
export const ForgotPasswordSuccess = placeToCome('Check your e-mail')
export const SignInForgotUsername = placeToCome('Forgotten username')
export const ForgotUsernameSuccess = placeToCome('Check your e-mail')
export const CreateNewPasswordAuth = placeToCome('New password')
export const CreateNewPasswordSuccess = placeToCome('Password changed')
export const VerifyDevice = placeToCome('Verify this device')
export const ResetPasswordErrorPanel = placeToCome('Password not changed')
export const PasscodeLogin = placeToCome('Passcode')
export const RetryBiometrics = placeToCome('Unlock')
