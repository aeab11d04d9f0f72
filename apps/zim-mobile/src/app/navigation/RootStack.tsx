import { createStack } from '@veltra/navigation/createStack'
import { FullScreenLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { useDynamicContentScreens } from '../../features/dynamic-content/hooks/useDynamicContentScreens'
import { gatherScreens } from '../edition/gather'
import { FundingStackComponent, getFundingId } from './FundingStack'
import { LoginStackComponent } from './LoginStack'
import { ModalStackComponent } from './ModalStack'
import { SignUpStackComponent, VerificationStackComponent } from './OnboardingStacks'

/** The app, the roads into it, and what each feature opens above it. */
const Stack = createStack(null, [
  [Routes.Root, ModalStackComponent],
  [Routes.Login, LoginStackComponent],
  [Routes.OnboardingSignUp, SignUpStackComponent],
  [Routes.Onboarding, VerificationStackComponent],
  [Routes.Funding, FundingStackComponent, { ...FullScreenLayout, getId: getFundingId }],
  ...gatherScreens('root'),
])

export const RootStackComponent = () => <Stack more={useDynamicContentScreens()} />
