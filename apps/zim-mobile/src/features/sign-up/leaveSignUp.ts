import { navigationService } from '@veltra/navigation/navigationService'
import { config } from '@veltra/onboarding/configuration'

/** Leads back to the app, and never through the sign-up again. */
export const leaveSignUp = () => navigationService.navigate(config.homeScreen)
