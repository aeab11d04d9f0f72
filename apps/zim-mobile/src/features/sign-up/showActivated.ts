import type { NavigationState, PartialState } from '@react-navigation/native'
import { navigatorRef, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

const IS_OVER: readonly string[] = [Routes.Login, Routes.OnboardingSignUp]

/** Tells the new user what comes next. Nothing leads back to the ways into the app, which are for visitors. */
export const showActivated = () => {
  const open = navigatorRef.current?.getRootState()?.routes ?? []
  const below = open.filter(({ name }) => !IS_OVER.includes(name))
  const routes = [
    ...(below.length > 0 ? below : [{ name: Routes.Root }]),
    { name: Routes.OnboardingSignUp, params: { screen: 'OnboardingAccountActivated' } },
  ]
  resetRoot({ index: routes.length - 1, routes } as PartialState<NavigationState>)
}
