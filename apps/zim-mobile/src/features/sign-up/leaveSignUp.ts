import { navigationService, showStart } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { config } from '@veltra/onboarding/configuration'

/** Leads back to the app, and never through the sign-up again: it may be all that is open. */
export const leaveSignUp = () =>
  navigationService.isRouteInState(Routes.Root) ? navigationService.navigate(config.homeScreen) : showStart()
