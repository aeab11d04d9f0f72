import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { AutoEarnStack } from './autoEarnScreens'

/** The way from the invitation to assets that earn by themselves. */
export const AutoEarnOnboardingStack = () => (
  <AutoEarnStack
    initialRouteName={Routes.AutoEarnActivate}
    initialParams={useParams<Routes.AutoEarnOnboarding>()}
  />
)
