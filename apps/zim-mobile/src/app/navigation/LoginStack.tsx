import { useEffect } from 'react'
import { RiskFlow } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import { AndroidNavigatorWrapper } from '@veltra/common-components/AndroidNavigatorWrapper'
import { createStack } from '@veltra/navigation/createStack'
import { noHeadersOption } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'

const SignInStack = createStack(Routes.AuthUsernamePasswordSignIn, gatherScreens('signIn'), {
  headerShown: false,
  animationTypeForReplace: 'push',
})

export const SignInStackComponent = () => {
  const { updateTelemetricsConfig } = useTelemetrics()

  useEffect(() => {
    updateTelemetricsConfig({ flow: RiskFlow.SIGN_IN })
  }, [updateTelemetricsConfig])

  return (
    <AndroidNavigatorWrapper>
      <SignInStack initialRouteName={Routes.SignIn} />
    </AndroidNavigatorWrapper>
  )
}

const Stack = createStack(
  Routes.Login,
  [...gatherScreens('login'), [Routes.AuthUsernamePasswordSignIn, SignInStackComponent]],
  { ...noHeadersOption, animationTypeForReplace: 'push' },
)

/** The way into the app for who is signed out. */
export const LoginStackComponent = () => <Stack initialRouteName={Routes.Welcome} />
