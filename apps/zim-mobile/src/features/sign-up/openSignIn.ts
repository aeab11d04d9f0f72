import { resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { config } from '@veltra/onboarding/configuration'

/** Leaves nothing of the sign-up behind the sign-in. What was typed stays in the store. */
export const openSignIn = () =>
  resetRoot({
    index: 1,
    routes: [{ name: Routes.Root }, { name: config.signInScreen, params: { ...config.signInScreenParams } }],
  })
