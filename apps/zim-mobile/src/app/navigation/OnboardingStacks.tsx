import { createStack } from '@veltra/navigation/createStack'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'

const SignUpStack = createStack(Routes.OnboardingSignUp, gatherScreens('signUp'))

/** From a stranger to an account. */
export const SignUpStackComponent = () => <SignUpStack initialRouteName="OnboardingEmail" />

const VerificationStack = createStack(Routes.Onboarding, gatherScreens('verification'))

/** The exchange asks who the user is. */
export const VerificationStackComponent = () => <VerificationStack initialRouteName="OnboardingPhoneNumber" />
