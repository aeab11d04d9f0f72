import { useEffect } from 'react'
import { AndroidNavigatorWrapper } from '@veltra/common-components/AndroidNavigatorWrapper'
import { createStack } from '@veltra/navigation/createStack'
import { BasicModalLayout, noHeadersOption, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import {
  CreateNewPasswordAuth,
  CreateNewPasswordSuccess,
  ForgotPasswordSuccess,
  ForgotUsernameSuccess,
  PasscodeCreation,
  ResetPasswordErrorPanel,
  RiskFlow,
  SessionBlocked,
  SignIn,
  SignInForgotPassword,
  SignInForgotUsername,
  useTelemetrics,
  VerifyDevice,
  WelcomeScreen,
} from '../../features/auth'

const SignInStack = createStack(
  Routes.AuthUsernamePasswordSignIn,
  [
    [Routes.SignIn, SignIn],
    [Routes.SignInForgotPassword, SignInForgotPassword],
    [Routes.SignInForgotPasswordSuccess, ForgotPasswordSuccess],
    [Routes.SignInForgotUsername, SignInForgotUsername],
    [Routes.SignInForgotUsernameSuccess, ForgotUsernameSuccess],
    [Routes.CreateNewPassword, CreateNewPasswordAuth],
    [Routes.CreateNewPasswordSuccess, CreateNewPasswordSuccess],
    [Routes.VerifyDevice, VerifyDevice],
    [Routes.ResetPasswordErrorPanel, ResetPasswordErrorPanel, PanelLayout],
  ],
  { headerShown: false, animationTypeForReplace: 'push' },
)

export const SignInStackComponent = () => {
  const { updateTelemetricsConfig } = useTelemetrics()

  useEffect(() => {
    updateTelemetricsConfig({ flow: RiskFlow.SIGN_IN })
  }, [updateTelemetricsConfig])

  return (
    <AndroidNavigatorWrapper>
      <SignInStack />
    </AndroidNavigatorWrapper>
  )
}

/** The way into the app for who is signed out. */
export const LoginStackComponent = createStack(
  Routes.Login,
  [
    [Routes.Welcome, WelcomeScreen],
    [Routes.CreatePasscode, PasscodeCreation],
    [Routes.AuthUsernamePasswordSignIn, SignInStackComponent],
    [Routes.SessionBlocked, SessionBlocked, BasicModalLayout],
  ],
  { ...noHeadersOption, animationTypeForReplace: 'push' },
)
