import { useEffect } from 'react'
import { RiskFlow } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import { AndroidNavigatorWrapper } from '@veltra/common-components/AndroidNavigatorWrapper'
import { createStack } from '@veltra/navigation/createStack'
import { StepsLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'

const SignUpStack = createStack(Routes.OnboardingSignUp, gatherScreens('signUp'), StepsLayout)

/** From a stranger to an account. */
export const SignUpStackComponent = () => {
  const { updateTelemetricsConfig } = useTelemetrics()
  useEffect(() => {
    updateTelemetricsConfig({ flow: RiskFlow.SIGN_UP })
  }, [updateTelemetricsConfig])
  return (
    <AndroidNavigatorWrapper>
      <SignUpStack initialRouteName="OnboardingEmail" />
    </AndroidNavigatorWrapper>
  )
}

const VerificationStack = createStack(Routes.Onboarding, gatherScreens('verification'), StepsLayout)

/** The exchange asks who the user is. */
export const VerificationStackComponent = () => <VerificationStack initialRouteName="OnboardingPhoneNumber" />
