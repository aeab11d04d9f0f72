import { showAboveStart } from '@veltra/navigation/navigationService'
import { config } from '@veltra/onboarding/configuration'

/** Leaves nothing of the sign-up behind the sign-in. What was typed stays in the store. */
export const openSignIn = () => showAboveStart(config.signInScreen, { ...config.signInScreenParams })
