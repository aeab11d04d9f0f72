import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { config } from './configuration'

/** Opens the outcome above the home screen: nothing leads back to what was sent. */
export const showOutcome = (name: typeof config.verifiedScreen) =>
  goInTurn(
    navigatorRef,
    () => navigationService.navigate(config.homeScreen),
    () => navigationService.navigate(name),
  )
