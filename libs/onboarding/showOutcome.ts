import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { config } from './configuration'

/** Closes the verification before something else opens: nothing leads back to what was sent. */
export const showAboveHome = (open: () => void) =>
  goInTurn(navigatorRef, () => navigationService.navigate(config.homeScreen), open)

export const showOutcome = (name: typeof config.verifiedScreen) =>
  showAboveHome(() => navigationService.navigate(name))
