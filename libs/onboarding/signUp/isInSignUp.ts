import { navigatorRef } from '@veltra/navigation/navigationService'
import { getFocusedRoute } from '@veltra/navigation/routeHelpers'
import { Routes } from '@veltra/navigation/Routes'

/** Whether the user sees a screen of the sign-up now. */
export const isInSignUp = () => {
  const state = navigatorRef.current?.getRootState()
  return !!state && getFocusedRoute(state)?.name === Routes.OnboardingSignUp
}
