import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AndroidNavigatorWrapper } from '@veltra/common-components/AndroidNavigatorWrapper'
import { BasicModalLayout, noHeadersOption, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import {
  CreateNewPasswordAuth,
  CreateNewPasswordSuccess,
  ForgotPasswordSuccess,
  ForgotUsernameSuccess,
  PasscodeCreation,
  ResetPasswordErrorPanel,
  SessionBlocked,
  SignIn,
  SignInForgotPassword,
  SignInForgotUsername,
  VerifyDevice,
  WelcomeScreen,
} from '../../features/auth'

const Stack = createNativeStackNavigator()

export const SignInStackComponent = () => (
  <AndroidNavigatorWrapper>
    <Stack.Navigator
      initialRouteName={Routes.SignIn}
      screenOptions={{ headerShown: false, animationTypeForReplace: 'push' }}
    >
      <Stack.Screen name={Routes.SignIn} component={SignIn} />
      <Stack.Screen name={Routes.SignInForgotPassword} component={SignInForgotPassword} />
      <Stack.Screen name={Routes.SignInForgotPasswordSuccess} component={ForgotPasswordSuccess} />
      <Stack.Screen name={Routes.SignInForgotUsername} component={SignInForgotUsername} />
      <Stack.Screen name={Routes.SignInForgotUsernameSuccess} component={ForgotUsernameSuccess} />
      <Stack.Screen name={Routes.CreateNewPassword} component={CreateNewPasswordAuth} />
      <Stack.Screen name={Routes.CreateNewPasswordSuccess} component={CreateNewPasswordSuccess} />
      <Stack.Screen name={Routes.VerifyDevice} component={VerifyDevice} />
      <Stack.Screen
        name={Routes.ResetPasswordErrorPanel}
        component={ResetPasswordErrorPanel}
        options={PanelLayout}
      />
    </Stack.Navigator>
  </AndroidNavigatorWrapper>
)

export const LoginStackComponent = () => (
  <Stack.Navigator
    initialRouteName={Routes.Welcome}
    screenOptions={{ ...noHeadersOption, animationTypeForReplace: 'push' }}
  >
    <Stack.Screen name={Routes.Welcome} component={WelcomeScreen} />
    <Stack.Screen name={Routes.CreatePasscode} component={PasscodeCreation} />
    <Stack.Screen name={Routes.AuthUsernamePasswordSignIn} component={SignInStackComponent} />
    <Stack.Screen name={Routes.SessionBlocked} component={SessionBlocked} options={BasicModalLayout} />
  </Stack.Navigator>
)
